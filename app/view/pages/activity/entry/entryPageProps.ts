import type { ActivityEntryRow } from '@/view/shared/activity'

/** Props that all layouts of an entry's page share. */
export interface EntryPageProps {
  entry: ActivityEntryRow
  /** Sets what is shared, e.g. the title and the picture. Called when the user taps a share button. */
  setShare(): void
  /** Votes for the entry. Calls `done` if the server has counted the vote; by default, this shows a success message. */
  vote(done?: () => void): unknown
}
