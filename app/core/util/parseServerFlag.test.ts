import { parseServerFlag } from './parseServerFlag'

test('recognizes all values that the server sends for true and false', () => {
  expect([1, '1', true].map(parseServerFlag)).toEqual([true, true, true])
  expect([0, '0', false, '', null, undefined].map(parseServerFlag)).toEqual(Array(6).fill(false))
})
