import type { ImmutableActivityEntry } from '@/view/shared/activity'

/** The page of an entry has several layouts, e.g. one for contests. All of them get these props. */
export interface EntryPageProps {
  entry: ImmutableActivityEntry
  /** Sets what is shared, e.g. the title and the picture. Called when the user taps a share button. */
  setShare(): void
  /** Votes for the entry. On success, calls `done` or, if `done` is omitted, shows a message. */
  vote(done?: () => void): unknown
}
