import { whenLoaded } from '@/components/ui/Loading'
import { Controllers, slot } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { type ShareConfig, shareSDK } from '@/core/share/shareSDK'
import { activityDetailModel } from '@/view/shared/activityDetailModel'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { isAssist, isContest } from '../entryLists'
import { RankGate } from '../RankGate'
import { EntryView } from './EntryView'

/** One entry of an activity, and the ways to support it. */
export const EntryController = Controllers.createClass({
  models: { activityDetailModel },
  passes: { activityDetailModel: ['fetchDishClickLike'] },
  gate: slot<RankGate>(),

  initialize() {
    this.loadView(whenLoaded(EntryView, ({ detailData }) => detailData.get('activityContentId')))
    this.gate = new RankGate(() => {
      page.go(`/activityRank/${this.activityDetailModel.get().get('activityContentId') ?? 0}`)
    })
  },

  onShow() {
    this.activityDetailModel.fetch()
  },

  /** Says what the share buttons share. */
  setShare() {
    shareSDK.setConfig(this.getShare())
  },
  getShare(): ShareConfig {
    const entry = this.activityDetailModel.get()
    const kind = entry.get('activityAwardType') ?? 0
    if (isAssist(kind)) return { imgUrl: entry.get('tip'), type: 'image' }
    const imgUrl = entry.get('coverImage')
    if (kind === Kind.CARNIVAL_CONTEST) {
      return { title: '我正在参加烘焙大赛总决赛！快来支持我吧！', desc: 'Panquo：在家也能轻松烘焙', imgUrl }
    }
    const activity = entry.get('activityPrefixTitle') || entry.get('coverTitle')
    return {
      title: `${entry.get('clientName')}参与了Panquo活动《${activity}》，快来支持TA吧`,
      desc: entry.get('coverSummary'),
      imgUrl,
      success: isContest(kind) ? undefined : () => this.share(),
    }
  },
  share() {
    return this.activityDetailModel.share(() => {
      if (this.isOnTop()) this.gate.share()
    })
  },

  /** Gives whether the viewer has still to share for the leaderboard. */
  goToRank() {
    return this.gate.enter(this.activityDetailModel.get().get('isShowRank'))
  },

  render() {
    return { detailData: this.activityDetailModel.get(), loading: this.activityDetailModel.entry.loading }
  },
})
export type EntryController = InstanceType<typeof EntryController>
