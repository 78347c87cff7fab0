const TEN_THOUSAND = 10_000

/** A price in Mulbo. Above `highest` it counts by ten thousands. */
export const mulboPrice = (point: number, highest = TEN_THOUSAND - 1) =>
  `${point > highest ? `${point / TEN_THOUSAND}万` : point}Mulbo`
