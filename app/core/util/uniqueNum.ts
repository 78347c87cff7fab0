let lastNum = 10_000

/** A key for a row that the service does not know yet. */
export const uniqueNum = () => `id_${++lastNum}`
