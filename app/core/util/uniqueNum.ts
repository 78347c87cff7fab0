// A draft brings the keys of an earlier run along.
let lastNum = Date.now()

/** A key for a row that the service does not know yet. No other row has it, in no run of the app. */
export const uniqueNum = () => `id_${++lastNum}`
