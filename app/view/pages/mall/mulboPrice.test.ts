import { mulboPrice } from './mulboPrice'

test.each([
  [9999, undefined, '9999Mulbo'],
  [10_000, undefined, '1万Mulbo'],
  [10_000, 10_000, '10000Mulbo'],
  [10_001, 10_000, '1.0001万Mulbo'],
])('%s with whole numbers up to %s is %s', (point, highest, text) => {
  expect(mulboPrice(point, highest)).toBe(text)
})
