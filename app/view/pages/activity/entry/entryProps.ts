import type { ActivityRow } from '@/view/shared/activity'

/** What every form of an entry's page gets. */
export interface EntryProps {
  entry: ActivityRow
  /** Says what the share buttons share. */
  setShare(): void
  /** Votes for the entry. `done` runs once the vote counts, in place of a tip that says so. */
  vote(done?: () => void): unknown
}
