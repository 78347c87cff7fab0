import { message } from '@/core/dialog/message'

const LEAST = 1
const MOST = 100_000

function findFault(text: string) {
  const price = Number(text)
  if (!text.trim() || Number.isNaN(price)) return '请输入收费价格'
  if (price < LEAST) return `价格不能低于${LEAST}元`
  return price > MOST ? `价格不能大于${MOST}元` : ''
}

/** Reads a price as a teacher has typed it. What is none gives nothing, and the teacher reads why. */
export function readPrice(text: string) {
  const fault = findFault(text)
  if (!fault) return Number(text)
  message(fault)
}

/** The same for a series, which may be free. */
export const readSeriesPrice = (text: string) => (Number(text) === 0 ? 0 : readPrice(text))
