import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers, declareField } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { type ShareConfig, shareSDK } from '@/core/share/shareSDK'
import { activityDetailModel } from '@/view/shared/activityDetailModel'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { isContestKind, isFriendVoteKind } from '../entryLists'
import { LeaderboardGate } from '../LeaderboardGate'
import { EntryView } from './EntryView'

/**
 * Page of a single entry in an activity, e.g. a cake in a baking contest. Users can vote for the entry and share it.
 */
export const EntryController = Controllers.createClass({
  models: { activityDetailModel },
  passes: { activityDetailModel: ['fetchDishClickLike'] },
  leaderboardGate: declareField<LeaderboardGate>(),

  initialize() {
    this.loadView(withLoadingPage(EntryView, ({ detailData }) => detailData.get('activityContentId')))
    this.leaderboardGate = new LeaderboardGate(() => {
      page.go(`/activityRank/${this.activityDetailModel.get().get('activityContentId') ?? 0}`)
    })
  },

  onShow() {
    this.activityDetailModel.fetch()
  },

  /** Called when the user taps a share button. */
  setShare() {
    shareSDK.setConfig(this.getShareConfig())
  },
  getShareConfig(): ShareConfig {
    const entry = this.activityDetailModel.get()
    const kind = entry.get('activityAwardType') ?? 0
    if (isFriendVoteKind(kind)) return { imgUrl: entry.get('tip'), type: 'image' }
    const imgUrl = entry.get('coverImage')
    if (kind === Kind.CARNIVAL_CONTEST) {
      return { title: '我正在参加烘焙大赛总决赛！快来支持我吧！', desc: 'Panquo：在家也能轻松烘焙', imgUrl }
    }
    const activity = entry.get('activityPrefixTitle') || entry.get('coverTitle')
    return {
      title: `${entry.get('clientName')}参与了Panquo活动《${activity}》，快来支持TA吧`,
      desc: entry.get('coverSummary'),
      imgUrl,
      success: isContestKind(kind) ? undefined : () => this.share(),
    }
  },
  share() {
    return this.activityDetailModel.share(() => {
      if (this.isOnTop()) this.leaderboardGate.handleShare()
    })
  },

  /** Returns true if the user has to share the activity first. */
  goToRank() {
    return this.leaderboardGate.openOrRequireShare(this.activityDetailModel.get().get('isShowRank'))
  },

  render() {
    return { detailData: this.activityDetailModel.get(), loading: this.activityDetailModel.entry.loading }
  },
})
export type EntryController = InstanceType<typeof EntryController>
