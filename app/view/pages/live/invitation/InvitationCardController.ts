import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { shareSDK } from '@/core/share/shareSDK'
import { InvitationCardView } from './InvitationCardView'
import { invitationCardModel } from './invitationCardModel'

/** The card that invites friends to a live lesson. */
export const InvitationCardController = Controllers.createClass({
  models: { invitationCardModel },

  initialize() {
    this.loadView(whenLoaded(InvitationCardView, ({ lesson }) => !lesson.isEmpty(), '邀请卡'))
  },

  /** A card is good for some minutes only: who comes back gets a new one. */
  onShow() {
    this.invitationCardModel.fetch()
  },

  /** Says what is shared: the picture of the card, which the service makes. */
  setShare() {
    const lesson = this.invitationCardModel.get()
    const title = `${lesson.get('title')} By ${lesson.get('clientName')}`
    const card = lesson.get('inviteCard')
    // Where the service has made none, friends get the lesson itself.
    const lessonLink = `/live/lesson/${lesson.get('educationCourseId')}`
    shareSDK.setConfig({ title, desc: title, imgUrl: card || lesson.get('image'), link: card || lessonLink })
  },

  render() {
    return { lesson: this.invitationCardModel.get(), loading: this.invitationCardModel.record.loading }
  },
})
export type InvitationCardController = InstanceType<typeof InvitationCardController>
