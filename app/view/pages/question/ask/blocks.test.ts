import { addPictures, type EditorBlocks, removePicture, toHtml } from './blocks'

/**
 * Creates blocks from a string: "a, [b], " is the text "a", an uploaded picture with the URL "b", and an empty text.
 */
const parseBlocks = (words: string): EditorBlocks =>
  words
    .split(', ')
    .map((word, index) =>
      word.startsWith('[') ? { key: word, url: word.slice(1, -1) } : { key: `text ${index}`, text: word },
    )
const formatBlocks = (blocks: EditorBlocks) =>
  blocks.map((block) => ('text' in block ? block.text : `[${block.url ?? block.localUri}]`)).join(', ')

test.each([
  ['addPictures inserts pictures below the given text', 'a, [b], c', 'text 0', 'a, [1], [2], [b], c'],
  ['addPictures ends the description with an empty text', 'a, [b], c', 'text 2', 'a, [b], c, [1], [2], '],
  ['addPictures appends pictures if the text no longer exists', 'a', 'text 9', 'a, [1], [2], '],
])('%s', (_case, before, text, after) => {
  expect(formatBlocks(addPictures(parseBlocks(before), ['1', '2'], text))).toBe(after)
})

test.each([
  ['a, [b], ', 'a'],
  ['a, [b], c', 'a, c'],
  [', [b], [c], ', ', [c], '],
])('removePicture changes %j to %j', (before, after) => {
  expect(formatBlocks(removePicture(parseBlocks(before), '[b]'))).toBe(after)
})

test("toHtml escapes texts, and leaves out pictures that aren't uploaded yet", () => {
  const blocks = [...parseBlocks('1 < 2\n"b", [/c?8X6], '), { key: 'd', localUri: 'd' }]
  expect(toHtml(blocks)).toBe('<p>1 &#60; 2\n&#34;b&#34;</p><img style="max-width:80%;" src="/c?8X6">')
})
