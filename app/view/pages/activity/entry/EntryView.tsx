import type { PageProps } from '@/core/framework/Views'
import { dialog } from '@/core/panel/dialog'
import { isContestKind, isFriendVoteKind } from '../entryLists'
import { ContestEntry } from './ContestEntry'
import type { EntryController } from './EntryController'
import type { EntryProps } from './entryProps'
import { FriendVotePoster } from './FriendVotePoster'
import { GeneralEntry } from './GeneralEntry'

/** Page of an entry. The layout depends on the kind of activity. */
export function EntryView({ detailData: entry, action }: PageProps<EntryController>) {
  const goToRank = () => {
    if (action('goToRank')) dialog.openWxShareTip('分享到朋友圈\n可查看当前排行榜！')
  }
  const props: EntryProps = {
    entry,
    setShare: () => action('setShare'),
    vote: (done) => action('fetchDishClickLike', done),
  }
  const kind = entry.get('activityAwardType') ?? 0
  if (isFriendVoteKind(kind)) return <FriendVotePoster {...props} />
  if (isContestKind(kind)) return <ContestEntry {...props} />
  return <GeneralEntry {...props} goToRank={goToRank} />
}
