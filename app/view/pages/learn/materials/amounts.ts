import type { MouldSize } from './courseRecipe'

/** Added before rounding down, to make up for floating-point errors: without it, 8.2 × 0.5 would give 4, not 4.1. */
const ROUNDING_TOLERANCE = 1e-9

const LEADING_NUMBER_PATTERN = /^\s*(\d+\.?\d*|\.\d+)/
/** Matches the upper end of a range such as "2-3个" or "100g~120g", after the lower end has been cut off. */
const RANGE_END_PATTERN = /^([^\d\s]{0,3}?\s*[-~～—–至到]\s*)(\d+\.?\d*)/

/** Removes floating-point errors, e.g. turns 0.30000000000000004 into 0.3. */
export const removeFloatError = (value: number) => Number(value.toPrecision(15))

/** Splits "1.50kg" into 1.5 and "kg". For a text without a number, returns 0 and the whole text as the unit. */
export function splitAmount(text = '') {
  const [digits = '', number = '0'] = LEADING_NUMBER_PATTERN.exec(text) ?? []
  return { value: Number(number), unit: text.slice(digits.length) }
}

/** Formats an amount with one decimal, or none if it's less than 0.1 above a whole number: 4.05 becomes "4". */
function formatAmount(amount: number) {
  const shown = amount + ROUNDING_TOLERANCE
  const whole = Math.floor(shown)
  return shown - whole >= 0.1 ? shown.toFixed(1) : String(whole)
}

/** Multiplies the amount of an ingredient, such as "100g" or "2-3个". Texts without a number stay the same. */
export function scaleAmount(weight = '', factor = 1) {
  if (factor === 1 || !LEADING_NUMBER_PATTERN.test(weight)) return weight
  // Remove thousands separators, e.g. from "1,500g".
  const { value, unit } = splitAmount(weight.replace(/(\d),(?=\d{3})/g, '$1'))
  return (
    formatAmount(value * factor) +
    unit.replace(RANGE_END_PATTERN, (_, between, end) => between + formatAmount(Number(end) * factor))
  )
}

export function getQuantityFactor(entered: string, quantity: number) {
  const wanted = Number.parseFloat(entered)
  return wanted > 0 ? removeFloatError(wanted / quantity) : 1
}

/** Returns the new text of the quantity input after a tap on plus or minus. */
export const stepQuantity = (entered: string, difference: number) =>
  String(Math.max(0, removeFloatError((Number.parseFloat(entered) || 0) + difference)))

export function getMouldFactor(own: MouldSize, course: MouldSize) {
  const factor = (own.length * own.width) / course.length / course.width
  return factor > 0 && Number.isFinite(factor) ? removeFloatError(factor) : 1
}
