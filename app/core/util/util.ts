import { countdown, format, getInterval, parseByFormat } from './dates'
import { parseHTML, replaceATagStyle, replaceTagStyle } from './html'

/** A count as cards show it: from ten thousand on in units of 万, cut to one decimal. */
function shortForNumber(count: number) {
  return count < 10_000 ? String(count) : `${Math.floor(count / 1000) / 10}万`
}

/** Small text operations that many screens share. */
export const util = {
  format,
  parseByFormat,
  countdown,
  getInterval,
  shortForNumber,
  parseHTML,
  replaceTagStyle,
  replaceATagStyle,
}
