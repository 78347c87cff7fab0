const roundAmount = (value: number) => Number(value.toFixed(value < 10 ? 1 : 0))

/**
 * Scales an amount for a different number of servings, e.g. "45g" to "90g" for `factor` 2. Amounts without a number,
 * such as "适量" ("some"), stay the same. With `factor` 1 the amount isn't rounded: otherwise, editing a recipe would
 * change its amounts.
 */
export const scaleAmount = (amount: string, factor: number) =>
  factor === 1 ? amount : amount.replace(/^\d+(\.\d+)?/, (value) => String(roundAmount(Number(value) * factor)))
