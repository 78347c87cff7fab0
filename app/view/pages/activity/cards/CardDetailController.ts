import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers, declareField } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { loginState } from '@/core/session/loginState'
import { shareSDK } from '@/core/share/shareSDK'
import { checkCanJoin } from '@/view/shared/activity'
import { activityDetailModel } from '@/view/shared/activityDetailModel'
import { boardLooks, getBoardLook } from '../board/boardLooks'
import { LeaderboardGate } from '../LeaderboardGate'
import { CardDetailView } from './CardDetailView'

/**
 * Page of a card with a wish or a greeting. Users write such cards to join an activity, and vote for each other's
 * wishes.
 */
export const CardDetailController = Controllers.createClass({
  models: { activityDetailModel },
  passes: { activityDetailModel: ['fetchDishClickLike'] },
  leaderboardGate: declareField<LeaderboardGate>(),

  initialize() {
    this.loadView(
      withLoadingPage(
        CardDetailView,
        ({ card }) => card.get('activityContentId'),
        ({ look }) => look.cardTitle,
      ),
    )
    this.leaderboardGate = new LeaderboardGate(() => {
      page.go(`/activityRank/${this.activityDetailModel.get().get('activityContentId') ?? 0}`)
    })
  },

  onShow() {
    this.activityDetailModel.fetch()
  },

  /** Called when the user taps the share button. */
  setShare() {
    const card = this.activityDetailModel.get()
    const name = card.get('clientName')
    const isWomen = getBoardLook(this.__url) === boardLooks.women
    shareSDK.setConfig({
      title: isWomen
        ? `${name}${card.get('shareTitle') ?? ''}`
        : `${name}参与了Panquo活动《${card.get('activityPrefixTitle')}》，快来支持TA吧`,
      desc: card.get('coverSummary'),
      imgUrl: card.get('coverImage'),
      // Greetings are shared with a link to the page for wishes, which also shows greetings. The default is a link to
      // the current page.
      link: isWomen ? `${boardLooks.wish.cardPath}/${card.get('contentActivityComponentId')}` : undefined,
      success: () =>
        this.activityDetailModel.share(() => {
          if (this.isOnTop()) this.leaderboardGate.handleShare()
        }),
    })
  },

  /** Returns true if the user has to share the activity first. */
  goToRank() {
    return this.leaderboardGate.openOrRequireShare(this.activityDetailModel.get().get('isShowRank'))
  },

  async write() {
    const card = this.activityDetailModel.get()
    const activityId = card.get('activityContentId') ?? 0
    if (!(await checkCanJoin(activityId)) || !this.isOnTop()) return
    const { editorPath } = getBoardLook(this.__url)
    if (editorPath === boardLooks.wish.editorPath) page.go(`${editorPath}/${activityId}`)
    else page.go(withQuery(`${editorPath}/${activityId}`, { title: card.get('activityPrefixTitle') }))
  },

  render() {
    const card = this.activityDetailModel.get()
    return {
      card,
      look: getBoardLook(this.__url),
      isOwn: !!card.get('isSelf') || card.get('clientId') === loginState.getClientId(),
      loading: this.activityDetailModel.entry.loading,
    }
  },
})
export type CardDetailController = InstanceType<typeof CardDetailController>
