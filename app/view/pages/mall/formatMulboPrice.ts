const TEN_THOUSAND = 10_000

/** Formats a price in Mulbo (the app's points). Prices above `highest` are shortened, e.g. 15,000 to "1.5万Mulbo". */
export const formatMulboPrice = (point: number, highest = TEN_THOUSAND - 1) =>
  `${point > highest ? `${point / TEN_THOUSAND}万` : point}Mulbo`
