import { diffChars } from 'diff/lib/diff/character.js'
import { diffLines } from 'diff/lib/diff/line.js'
import { getPassageText, type Passage } from './htmlToText'

type Changes = ReturnType<typeof diffChars>

const toLines = (text: string) => text.split(/(?<=\n)/)
const toLetters = (text: string) => Array.from(text)

/**
 * Splits an edited text into as many parts as the original text has. Unchanged lines or letters stay in their part.
 * `placeNew` decides where new ones go: it receives the part indexes of the lines or letters that they replace, and of
 * those before and after them, and returns the part indexes for the new ones.
 */
function distribute(
  parts: string[],
  changes: Changes,
  split: (text: string) => string[],
  placeNew: (gone: number[], before: number, after?: number) => number[],
) {
  const editedParts = parts.map(() => '')
  /** For each original line or letter that hasn't been processed yet, the index of its part. */
  const remainingParts = parts.flatMap((part, index) => split(part).map(() => index))
  let gone: number[] = []
  let lastPart = 0
  for (const { value, added, removed } of changes) {
    const units = split(value)
    const places = added ? placeNew(gone, lastPart, remainingParts[0]) : remainingParts.splice(0, units.length)
    gone = removed ? places : []
    if (removed) continue
    for (const [index, unit] of units.entries()) {
      lastPart = places[index] ?? lastPart
      editedParts[lastPart] += unit
    }
  }
  return editedParts
}

/**
 * Distributes the lines of the edited text among the passages. Every line has to end with a line break, including the
 * last one.
 */
export function distributeLines(passages: string[], typed: string) {
  // New lines replace the removed ones. If there are more new lines than removed ones, the others are added to the line
  // above.
  const editedPassages = distribute(passages, diffLines(passages.join(''), typed), toLines, (gone) => gone)
  // A passage that contains only empty lines wouldn't be shown, so move them to the passage above.
  let above = 0
  for (const [index, lines] of editedPassages.entries()) {
    if (lines.trim()) {
      above = index
    } else {
      editedPassages[index] = ''
      editedPassages[above] += lines
    }
  }
  return editedPassages
}

/** Distributes the letters of an edited passage among its pieces. */
export function distributeLetters(passage: Passage, typed: string) {
  const former = getPassageText(passage)
  const plain = compareTexts(former, typed)
  // Compare the texts again with a line break at the end. Otherwise an unchanged last line counts as changed if the
  // user has added lines below it. But this can also match an empty last line with a new empty line, so use the result
  // only if it keeps more of the text.
  const ended = compareTexts(`${former}\n`, `${typed}\n`)
  const [changes, end] =
    getUnchangedText(ended).length > getUnchangedText(plain).length + 1 ? [ended, '\n'] : [plain, '']
  const texts = passage.map(({ text }, index) => (index < passage.length - 1 ? text : text + end))
  const editedPieces = distribute(texts, changes, toLetters, (gone, before, after = passage.length - 1) => {
    // New letters go where letters were removed, or else to the piece before or after them. Prefer a piece that isn't
    // part of a link or other formatting.
    const places = gone.length ? gone : [before, after]
    return [places.find((index) => !passage[index].isStyled) ?? places[0]]
  })
  const last = editedPieces.findLastIndex(Boolean)
  if (end) editedPieces[last] = editedPieces[last].slice(0, -1)
  return editedPieces
}

/**
 * Returns the differences between two texts, by letters for lines that were edited, and by lines for those that were
 * rewritten.
 */
function compareTexts(former: string, typed: string) {
  const changes: Changes = []
  for (const change of diffLines(former, typed)) {
    const last = changes.at(-1)
    const letters = change.added && last?.removed && compareLetters(last.value, change.value)
    if (letters) changes.splice(-1, 1, ...letters)
    else changes.push(change)
  }
  return changes
}

/**
 * Returns undefined if the texts have little in common. Single letters that happen to be the same mean nothing then.
 */
function compareLetters(former: string, typed: string) {
  // Limit the number of differences: comparing long texts that are very different would take seconds.
  const changes = diffChars(former, typed, { maxEditLength: 1000 }) ?? []
  if (getUnchangedText(changes).length * 2 >= Math.min(former.length, typed.length)) return changes
}

const getUnchangedText = (changes: Changes) =>
  changes.map(({ value, added, removed }) => (added || removed ? '' : value)).join('')
