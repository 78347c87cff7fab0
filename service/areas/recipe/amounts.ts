const round = (value: number) => Number(value.toFixed(value < 10 ? 1 : 0))

/**
 * An amount for another number of servings: "45g" for twice as many is "90g". Words such as "适量" stay. For the
 * author's own number nothing is rounded: the editor sends back what it gets.
 */
export const scaleAmount = (amount: string, factor: number) =>
  factor === 1 ? amount : amount.replace(/^\d+(\.\d+)?/, (value) => String(round(Number(value) * factor)))
