import { diffChars } from 'diff/lib/diff/character.js'
import { diffLines } from 'diff/lib/diff/line.js'
import { getPassageText, type Passage } from './htmlToText'

type TextDiff = ReturnType<typeof diffChars>

const splitIntoLines = (text: string) => text.split(/(?<=\n)/)
const splitIntoLetters = (text: string) => Array.from(text)

/**
 * Divides an edited text among the parts of the original text, e.g. its paragraphs. Text that the user hasn't changed
 * stays in its part.
 */
function distributeAmongParts(
  parts: string[],
  changes: TextDiff,
  split: (text: string) => string[],
  /**
   * Returns the indexes of the parts to which newly typed lines or letters are added. `gone` contains the part index of
   * each line or letter that the user has replaced; `before` and `after` are the parts of the surrounding text.
   */
  placeNew: (gone: number[], before: number, after?: number) => number[],
) {
  const editedParts = parts.map(() => '')
  /** For each line or letter of the original text that hasn't been processed yet: the index of its part. */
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
 * Returns the new text of each passage, e.g. a paragraph or a list item, after the user has edited the whole text. All
 * lines in the arguments have to end with a line break, even the last one.
 */
export function distributeAmongPassages(passages: string[], typed: string) {
  // New lines go to the passages of the lines that they replace. If there are more new lines than removed ones, the
  // others go to the passage of the line above.
  const editedPassages = distributeAmongParts(
    passages,
    diffLines(passages.join(''), typed),
    splitIntoLines,
    (gone) => gone,
  )
  // Move empty lines to the passage above if there is no other text in their passage: a passage without text isn't
  // shown.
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

/** Divides the edited text of a passage among its pieces, e.g. a link, and the text before and after it. */
export function distributeAmongPieces(passage: Passage, typed: string) {
  const former = getPassageText(passage)
  const plain = compareTexts(former, typed)
  // If the user has added a line at the end, the line above it now ends with a line break, and counts as changed. To
  // avoid that, compare the texts again with a line break added to both, and use the result with more unchanged text.
  const ended = compareTexts(`${former}\n`, `${typed}\n`)
  const [changes, end] =
    getUnchangedText(ended).length > getUnchangedText(plain).length + 1 ? [ended, '\n'] : [plain, '']
  const texts = passage.map(({ text }, index) => (index < passage.length - 1 ? text : text + end))
  const editedPieces = distributeAmongParts(
    texts,
    changes,
    splitIntoLetters,
    (gone, before, after = passage.length - 1) => {
      // New letters go where letters were removed, or else to the piece before or after them. Prefer a piece that isn't
      // part of a link or other formatting.
      const places = gone.length ? gone : [before, after]
      return [places.find((index) => !passage[index].isStyled) ?? places[0]]
    },
  )
  const last = editedPieces.findLastIndex(Boolean)
  if (end) editedPieces[last] = editedPieces[last].slice(0, -1)
  return editedPieces
}

/**
 * Returns the differences between two texts: the changed letters of lines that are still similar, and otherwise the
 * whole lines.
 */
function compareTexts(former: string, typed: string) {
  const changes: TextDiff = []
  for (const change of diffLines(former, typed)) {
    const last = changes.at(-1)
    const letters = change.added && last?.removed && compareLetters(last.value, change.value)
    if (letters) changes.splice(-1, 1, ...letters)
    else changes.push(change)
  }
  return changes
}

/** Returns undefined if the texts have little in common. */
function compareLetters(former: string, typed: string) {
  // Limit the number of differences: comparing long texts that are very different would take seconds.
  const changes = diffChars(former, typed, { maxEditLength: 1000 }) ?? []
  if (getUnchangedText(changes).length * 2 >= Math.min(former.length, typed.length)) return changes
}

const getUnchangedText = (changes: TextDiff) =>
  changes.map(({ value, added, removed }) => (added || removed ? '' : value)).join('')
