import { message } from '@/core/util/message'
import { parsePrice, parseSeriesPrice } from './price'
import { formatTwoDecimals } from './seriesForm/liveCreateSeriesModel'

jest.mock('@/core/util/message')

test.each([
  ['1', 1],
  ['12.345', 12.345],
  ['100000', 100_000],
  ['', '请输入收费价格'],
  ['十元', '请输入收费价格'],
  ['0', '价格不能低于1元'],
  ['0.5', '价格不能低于1元'],
  ['100000.1', '价格不能大于100000元'],
])('entering "%s" as the price of a lesson results in: %s', (text, expected) => {
  const price = parsePrice(text)
  expect(price ?? jest.mocked(message).mock.lastCall?.[0]).toBe(expected)
})

test('a series can be free, and its price is cut to two decimals', () => {
  expect(['', ' ', '0'].map(parseSeriesPrice)).toEqual([0, 0, 0])
  expect(parseSeriesPrice('0.5')).toBeUndefined()
  expect([0, 1.15, 12.349, 100_000].map(formatTwoDecimals)).toEqual(['0.00', '1.15', '12.34', '100000.00'])
})
