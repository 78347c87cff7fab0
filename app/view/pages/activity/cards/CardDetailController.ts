import { whenLoaded } from '@/components/ui/Loading'
import { Controllers, slot } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { loginClientModel } from '@/core/session/loginClientModel'
import { shareSDK } from '@/core/share/shareSDK'
import { checkCanJoin } from '@/view/shared/activity'
import { activityDetailModel } from '@/view/shared/activityDetailModel'
import { boardLooks, lookOf } from '../board/boardLooks'
import { RankGate } from '../RankGate'
import { CardDetailView } from './CardDetailView'

/** One wish, or one greeting. */
export const CardDetailController = Controllers.createClass({
  models: { activityDetailModel, loginClientModel },
  passes: { activityDetailModel: ['fetchDishClickLike'] },
  gate: slot<RankGate>(),

  initialize() {
    this.loadView(
      whenLoaded(
        CardDetailView,
        ({ card }) => card.get('activityContentId'),
        ({ look }) => look.cardTitle,
      ),
    )
    this.gate = new RankGate(() => {
      page.go(`/activityRank/${this.activityDetailModel.get().get('activityContentId') ?? 0}`)
    })
  },

  onShow() {
    this.activityDetailModel.fetch()
  },

  /** Says what a share button shares. */
  setShare() {
    const card = this.activityDetailModel.get()
    const name = card.get('clientName')
    const isWomen = lookOf(this.__url) === boardLooks.women
    shareSDK.setConfig({
      title: isWomen
        ? `${name}${card.get('shareTitle') ?? ''}`
        : `${name}参与了Panquo活动《${card.get('activityPrefixTitle')}》，快来支持TA吧`,
      desc: card.get('coverSummary'),
      imgUrl: card.get('coverImage'),
      // Greetings are read by others as cards, too.
      link: isWomen ? `${boardLooks.wish.card}/${card.get('contentActivityComponentId')}` : undefined,
      success: () =>
        this.activityDetailModel.share(() => {
          if (this.isOnTop()) this.gate.share()
        }),
    })
  },

  /** Gives whether the viewer has still to share for the leaderboard. */
  goToRank() {
    return this.gate.enter(this.activityDetailModel.get().get('isShowRank'))
  },

  /** Opens the editor for a card of the viewer's own. */
  async write() {
    const card = this.activityDetailModel.get()
    const activityId = card.get('activityContentId') ?? 0
    if (!(await checkCanJoin(activityId)) || !this.isOnTop()) return
    const { editor } = lookOf(this.__url)
    if (editor === boardLooks.wish.editor) page.go(`${editor}/${activityId}`)
    else page.go(withQuery(`${editor}/${activityId}`, { title: card.get('activityPrefixTitle') }))
  },

  render() {
    const card = this.activityDetailModel.get()
    return {
      card,
      look: lookOf(this.__url),
      isOwn: !!card.get('isSelf') || card.get('clientId') === this.loginClientModel.get().get('clientId'),
      loading: this.activityDetailModel.entry.loading,
    }
  },
})
export type CardDetailController = InstanceType<typeof CardDetailController>
