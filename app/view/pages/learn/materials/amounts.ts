import type { MouldSize } from './courseRecipe'

/** Far below what a scale can show, far above what a double loses: 8.2 × 0.5 gives 4.1 and not 4. */
const TOLERANCE = 1e-9

const NUMBER = /^\s*(\d+\.?\d*|\.\d+)/
/** The upper end of a range such as "2-3个" or "100g~120g", once its lower end is cut off. */
const RANGE_END = /^([^\d\s]{0,3}?\s*[-~～—–至到]\s*)(\d+\.?\d*)/

/** Takes away what steps of 0.1 and divisions leave behind the digits that count. */
export const roundOff = (value: number) => Number(value.toPrecision(15))

/** Splits "1.50kg" into 1.5 and "kg". Without a number the value is 0 and the whole text the unit. */
export function splitAmount(text = '') {
  const [digits = '', number = '0'] = NUMBER.exec(text) ?? []
  return { value: Number(number), unit: text.slice(digits.length) }
}

/** With one decimal, or as a whole number where that would be 0. */
function show(amount: number) {
  const shown = amount + TOLERANCE
  const whole = Math.floor(shown)
  return shown - whole >= 0.1 ? shown.toFixed(1) : String(whole)
}

/** The amount of an ingredient, such as "100g" or "2-3个", for so many times the recipe. */
export function scaleAmount(weight = '', factor = 1) {
  if (factor === 1 || !NUMBER.test(weight)) return weight
  const { value, unit } = splitAmount(weight)
  return show(value * factor) + unit.replace(RANGE_END, (_, between, end) => between + show(Number(end) * factor))
}

/** How many times the recipe the entered quantity is. An empty field or 0 leaves the recipe as written. */
export function quantityFactor(entered: string, quantity: number) {
  const wanted = Number.parseFloat(entered)
  return wanted > 0 ? roundOff(wanted / quantity) : 1
}

/** The entered quantity after a tap on plus or minus. */
export const stepQuantity = (entered: string, difference: number) =>
  String(Math.max(0, roundOff((Number.parseFloat(entered) || 0) + difference)))

/** How many times the area of the course's mould the learner's has. A side of 0 leaves the recipe as written. */
export function mouldFactor(own: MouldSize, course: MouldSize) {
  const factor = (own.length * own.width) / course.length / course.width
  return factor > 0 && Number.isFinite(factor) ? roundOff(factor) : 1
}
