import { splitAtEmojiCodes } from './EmojiText'

test.each([
  ['好[微笑]吃', ['好', '微笑', '吃']],
  ['[[微笑]', ['[', '微笑', '']],
  ['[ok] []微笑[ [微笑', ['[ok] []微笑[ [微笑']],
  ['', ['']],
])('splits a text only at known emoji codes: %s', (text, parts) => {
  expect(splitAtEmojiCodes(text)).toEqual(parts)
})
