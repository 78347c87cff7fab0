import { message } from '@/core/util/message'

function findFault(text: string) {
  const price = Number(text)
  if (!text.trim() || Number.isNaN(price)) return '请输入收费价格'
  if (price < 1) return '价格不能低于1元'
  return price > 100_000 ? '价格不能大于100000元' : ''
}

/** Reads a price as a teacher has typed it. What is none gives nothing, and the teacher reads why. */
export function readPrice(text: string) {
  const fault = findFault(text)
  if (!fault) return Number(text)
  message(fault)
}

/** The same for a series, which may be free. */
export const readSeriesPrice = (text: string) => (Number(text) === 0 ? 0 : readPrice(text))
