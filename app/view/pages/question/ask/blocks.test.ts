import { addPictures, type Blocks, removePicture, toHtml } from './blocks'

/** "a, b" are texts, "[c]" is a stored picture, "" an empty text. */
const parse = (words: string): Blocks =>
  words
    .split(', ')
    .map((word, index) =>
      word.startsWith('[') ? { key: word, url: word.slice(1, -1) } : { key: `text ${index}`, text: word },
    )
const print = (blocks: Blocks) =>
  blocks.map((block) => ('text' in block ? block.text : `[${block.url ?? block.localUri}]`)).join(', ')

test.each([
  ['pictures follow the text that the user was in', 'a, [b], c', 'text 0', 'a, [1], [2], [b], c'],
  ['a text comes after them', 'a, [b], c', 'text 2', 'a, [b], c, [1], [2], '],
  ['when that text has gone they come last', 'a', 'text 9', 'a, [1], [2], '],
])('%s', (_case, before, text, after) => {
  expect(print(addPictures(parse(before), ['1', '2'], text))).toBe(after)
})

test.each([
  ['a, [b], ', 'a'],
  ['a, [b], c', 'a, c'],
  [', [b], [c], ', ', [c], '],
])('of %j without the first picture %j remains', (before, after) => {
  expect(print(removePicture(parse(before), '[b]'))).toBe(after)
})

test('a description has texts as they were typed, and the pictures that are stored', () => {
  const blocks = [...parse('1 < 2\n"b", [/c?8X6], '), { key: 'd', localUri: 'd' }]
  expect(toHtml(blocks)).toBe('<p>1 &#60; 2\n&#34;b&#34;</p><img style="max-width:80%;" src="/c?8X6">')
})
