/** Indexes of the first two tabs of the community feed. */
export const FeedTabIndex = { FOLLOWED: 0, HOMEWORK: 1 }
