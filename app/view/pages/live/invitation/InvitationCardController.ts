import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { shareSDK } from '@/core/share/shareSDK'
import { InvitationCardView } from './InvitationCardView'
import { invitationCardModel } from './invitationCardModel'

/** The page with a card that users send to friends to invite them to a live lesson. */
export const InvitationCardController = Controllers.createClass({
  models: { invitationCardModel },

  initialize() {
    this.loadView(withLoadingPage(InvitationCardView, ({ lesson }) => !lesson.isEmpty(), '邀请卡'))
  },

  /** Loads a new card each time the screen is shown, because cards expire after ten minutes. */
  onShow() {
    this.invitationCardModel.fetch()
  },

  setShare() {
    const lesson = this.invitationCardModel.get()
    const title = `${lesson.get('title')} By ${lesson.get('clientName')}`
    const card = lesson.get('inviteCard')
    const lessonLink = `/live/lesson/${lesson.get('educationCourseId')}`
    shareSDK.setConfig({ title, desc: title, imgUrl: card || lesson.get('image'), link: card || lessonLink })
  },

  render() {
    return { lesson: this.invitationCardModel.get(), loading: this.invitationCardModel.record.loading }
  },
})
export type InvitationCardController = InstanceType<typeof InvitationCardController>
