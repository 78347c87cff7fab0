import { Views } from '@/core/framework/Views'
import { dialog } from '@/core/panel/dialog'
import { isAssist, isContest } from '../entryLists'
import { AssistPoster } from './AssistPoster'
import { ContestEntry } from './ContestEntry'
import type { EntryController } from './EntryController'
import { GeneralEntry } from './GeneralEntry'

/** An entry in the form of its activity's kind. */
export const EntryView = Views.createClass<EntryController>()({
  setShare() {
    this.action('setShare')
  },
  goToRank() {
    if (this.action('goToRank')) dialog.openWxShareTip('分享到朋友圈\n可查看当前排行榜！')
  },
  vote(done?: () => void) {
    return this.action('fetchDishClickLike', done)
  },

  render() {
    const { detailData: entry } = this.props
    const props = { entry, setShare: this.setShare, vote: this.vote }
    const kind = entry.get('activityAwardType') ?? 0
    if (isAssist(kind)) return <AssistPoster {...props} />
    if (isContest(kind)) return <ContestEntry {...props} />
    return <GeneralEntry {...props} goToRank={this.goToRank} />
  },
})
