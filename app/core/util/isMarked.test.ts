import { isMarked } from './isMarked'

test('a mark counts by its value, however the service writes it', () => {
  expect([1, '1', true].map(isMarked)).toEqual([true, true, true])
  expect([0, '0', false, '', null, undefined].map(isMarked)).toEqual(Array(6).fill(false))
})
