import type { PageProps } from '@/core/framework/Views'
import { dialog } from '@/core/panel/dialog'
import { isAssist, isContest } from '../entryLists'
import { AssistPoster } from './AssistPoster'
import { ContestEntry } from './ContestEntry'
import type { EntryController } from './EntryController'
import type { EntryProps } from './entryProps'
import { GeneralEntry } from './GeneralEntry'

/** An entry in the form of its activity's kind. */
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
  if (isAssist(kind)) return <AssistPoster {...props} />
  if (isContest(kind)) return <ContestEntry {...props} />
  return <GeneralEntry {...props} goToRank={goToRank} />
}
