import { isFlagSet } from './isFlagSet'

test('recognizes all values that the server sends for true and false', () => {
  expect([1, '1', true].map(isFlagSet)).toEqual([true, true, true])
  expect([0, '0', false, '', null, undefined].map(isFlagSet)).toEqual(Array(6).fill(false))
})
