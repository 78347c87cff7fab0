import { message } from '@/core/util/message'

function getPriceError(text: string) {
  const price = Number(text)
  if (!text.trim() || Number.isNaN(price)) return '请输入收费价格'
  if (price < 1) return '价格不能低于1元'
  return price > 100_000 ? '价格不能大于100000元' : ''
}

export function parsePrice(text: string) {
  const error = getPriceError(text)
  if (!error) return Number(text)
  message(error)
}

/** Parses the price of a series, which can be free: an empty text returns 0. */
export const parseSeriesPrice = (text: string) => (Number(text) === 0 ? 0 : parsePrice(text))
