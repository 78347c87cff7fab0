import { formatMulboPrice } from './formatMulboPrice'

test.each([
  [9999, undefined, '9999Mulbo'],
  [10_000, undefined, '1万Mulbo'],
  [10_000, 10_000, '10000Mulbo'],
  [10_001, 10_000, '1.0001万Mulbo'],
])('formats a price of %s, with full numbers up to %s, as %s', (point, highest, text) => {
  expect(formatMulboPrice(point, highest)).toBe(text)
})
