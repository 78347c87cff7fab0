/** The places of tabs that differ from the others. */
export const showTabs = { FOLLOWED: 0, HOMEWORK: 1 }
