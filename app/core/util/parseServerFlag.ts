/**
 * Returns whether a flag from the server is set, e.g. `isLike` or `isFollow`. The server sends 1, "1" or true for a
 * flag that is set, and otherwise 0, "0", false or nothing.
 */
export const parseServerFlag = (mark: unknown) => Boolean(Number(mark))
