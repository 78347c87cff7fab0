import { diffChars } from 'diff/lib/diff/character.js'
import { diffLines } from 'diff/lib/diff/line.js'
import { type Passage, textOf } from './htmlToText'

type Changes = ReturnType<typeof diffChars>

const toLines = (text: string) => text.split(/(?<=\n)/)
const toLetters = (text: string) => Array.from(text)

/**
 * Shares a changed text out among the parts of the former one, by lines or letters. What still stands stays in its part.
 * `placeNew` gives the indexes of the parts for what is new, and knows those of what is gone there and of what stands
 * before and after.
 */
function share(
  parts: string[],
  changes: Changes,
  split: (text: string) => string[],
  placeNew: (gone: number[], before: number, after?: number) => number[],
) {
  const shares = parts.map(() => '')
  /** For each former line or letter that is still to come, the part that it stands in. */
  const rest = parts.flatMap((part, index) => split(part).map(() => index))
  let gone: number[] = []
  let last = 0
  for (const { value, added, removed } of changes) {
    const units = split(value)
    const places = added ? placeNew(gone, last, rest[0]) : rest.splice(0, units.length)
    gone = removed ? places : []
    if (removed) continue
    for (const [index, unit] of units.entries()) {
      last = places[index] ?? last
      shares[last] += unit
    }
  }
  return shares
}

/** Gives each passage its lines of the typed text. All lines end with a line break. */
export function shareLines(passages: string[], typed: string) {
  // A new line takes the place of one that is gone, or joins the line above.
  const shares = share(passages, diffLines(passages.join(''), typed), toLines, (gone) => gone)
  // A passage of empty lines would not be shown: they join those above.
  let above = 0
  for (const [index, lines] of shares.entries()) {
    if (lines.trim()) {
      above = index
    } else {
      shares[index] = ''
      shares[above] += lines
    }
  }
  return shares
}

/** Gives each piece of a passage its letters of the typed text. */
export function shareLetters(passage: Passage, typed: string) {
  const former = textOf(passage)
  const plain = compare(former, typed)
  // With an end like the others the last line is the same when another one comes below. But an empty one may be taken for
  // an empty line that is new.
  const ended = compare(`${former}\n`, `${typed}\n`)
  const [changes, end] = keptOf(ended).length > keptOf(plain).length + 1 ? [ended, '\n'] : [plain, '']
  const texts = passage.map(({ text }, index) => (index < passage.length - 1 ? text : text + end))
  const shares = share(texts, changes, toLetters, (gone, before, after = passage.length - 1) => {
    // New letters take the place of those that are gone, or join a neighbour, if possible one without a link or a look.
    const places = gone.length ? gone : [before, after]
    return [places.find((index) => !passage[index].isStyled) ?? places[0]]
  })
  const last = shares.findLastIndex(Boolean)
  if (end) shares[last] = shares[last].slice(0, -1)
  return shares
}

/** What differs between two texts: letters in a line that was changed, or the whole line if it was written anew. */
function compare(former: string, typed: string) {
  const changes: Changes = []
  for (const change of diffLines(former, typed)) {
    const last = changes.at(-1)
    const letters = change.added && last?.removed && compareLetters(last.value, change.value)
    if (letters) changes.splice(-1, 1, ...letters)
    else changes.push(change)
  }
  return changes
}

/** Gives nothing for texts that have little in common: the same letter in another sentence means nothing. */
function compareLetters(former: string, typed: string) {
  // Long texts that differ in more letters than this would take seconds.
  const changes = diffChars(former, typed, { maxEditLength: 1000 }) ?? []
  if (keptOf(changes).length * 2 >= Math.min(former.length, typed.length)) return changes
}

const keptOf = (changes: Changes) =>
  changes.map(({ value, added, removed }) => (added || removed ? '' : value)).join('')
