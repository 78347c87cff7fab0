import { FirstView } from '@/components/ui/FirstView'
import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import { dialog } from '@/core/panel/dialog'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { EntryState } from '../activityTypes'
import { WishBoard } from '../board/WishBoard'
import { ContestPage } from '../contest/ContestPage'
import { isAssist, isContest } from '../entryLists'
import type { ActivityController } from './ActivityController'
import { AssistPage } from './AssistPage'
import { StandardPage } from './StandardPage'

const BOARDS: number[] = [Kind.WISH_CARD, Kind.WOMEN_DAY]

/** An activity in the form of its kind. */
export const ActivityView = Views.createClass<ActivityController>()({
  componentDidUpdate(former: { clientComponentData: EntryState }) {
    const own = this.props.clientComponentData
    const isLucky = this.props.activityData.get('activityAwardType') === Kind.ENTRY_LUCKY_NUMBER
    if (isLucky) this.action('tellLuckyNumber', former.clientComponentData, own)
  },

  vote(key: number) {
    this.action('fetchDishClickLike', key)
  },
  voteForCandidate(key: number) {
    this.action('likeCandidateComponent', key)
  },
  setShare() {
    this.action('setShare')
  },
  goToRank() {
    if (this.action('goToRank')) dialog.openWxShareTip('分享到朋友圈\n可查看当前排行榜！')
  },
  join() {
    return this.action('join')
  },

  render() {
    const waiting = <LoadingPage {...this.props.loading} />
    // Waits in here, and not outside: only a mounted view sees the viewer's own entry come.
    if (!this.props.activityData.get('contentId')) return waiting
    return <FirstView cover={waiting}>{this.renderPage()}</FirstView>
  },

  renderPage() {
    const { loading, ...shown } = this.props
    const props = {
      ...shown,
      vote: this.vote,
      voteForCandidate: this.voteForCandidate,
      setShare: this.setShare,
      goToRank: this.goToRank,
      join: this.join,
    }
    const kind = shown.activityData.get('activityAwardType')
    if (isAssist(kind)) return <AssistPage {...props} assist={() => this.action('assist')} />
    if (isContest(kind)) return <ContestPage {...props} />
    if (!BOARDS.includes(kind)) return <StandardPage {...props} />
    return (
      <WishBoard
        {...props}
        checkCanJoin={() => this.action('checkCanJoin')}
        fetchRandComponent={() => this.action('fetchRandComponent')}
      />
    )
  },
})
