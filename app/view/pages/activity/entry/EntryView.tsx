import type { PageProps } from '@/core/framework/Views'
import { dialog } from '@/core/panel/dialog'
import { isContestKind, isFriendVoteKind } from '../entryLists'
import { ContestEntryPage } from './ContestEntryPage'
import type { EntryController } from './EntryController'
import type { EntryPageProps } from './entryPageProps'
import { FriendVotePosterPage } from './FriendVotePosterPage'
import { StandardEntryPage } from './StandardEntryPage'

/** Page of an entry in an activity. Contests and activities in which friends vote have layouts of their own. */
export function EntryView({ detailData: entry, action }: PageProps<EntryController>) {
  const goToRank = () => {
    if (action('goToRank')) dialog.openWxShareTip('分享到朋友圈\n可查看当前排行榜！')
  }
  const props: EntryPageProps = {
    entry,
    setShare: () => action('setShare'),
    vote: (done) => action('fetchDishClickLike', done),
  }
  const kind = entry.get('activityAwardType') ?? 0
  if (isFriendVoteKind(kind)) return <FriendVotePosterPage {...props} />
  if (isContestKind(kind)) return <ContestEntryPage {...props} />
  return <StandardEntryPage {...props} goToRank={goToRank} />
}
