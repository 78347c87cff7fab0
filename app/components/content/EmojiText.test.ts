import { splitFaces } from './EmojiText'

test.each([
  ['好[微笑]吃', ['好', '微笑', '吃']],
  ['[[微笑]', ['[', '微笑', '']],
  ['[ok] []微笑[ [微笑', ['[ok] []微笑[ [微笑']],
  ['', ['']],
])('only the names of faces become pictures: %s', (text, parts) => {
  expect(splitFaces(text)).toEqual(parts)
})
