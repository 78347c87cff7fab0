/** Indexes of the first two tabs of the community feed. */
export const FeedTab = { FOLLOWED: 0, HOMEWORK: 1 }
