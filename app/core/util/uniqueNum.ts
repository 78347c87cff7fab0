// Start at the current time: stored drafts contain keys from earlier runs of the app, which must not be used again.
let lastKeyNumber = Date.now()

/** Returns a unique key for a row that has no id from the server yet. */
export const uniqueNum = () => `id_${++lastKeyNumber}`
