/**
 * Whether the user has the mark: has liked it, collected it, follows its author. The service writes 1, "1" or true for
 * that, and 0, "0", false or nothing for the opposite.
 */
export const isMarked = (mark: unknown) => Boolean(Number(mark))
