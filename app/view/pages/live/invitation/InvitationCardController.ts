import { Controllers, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { location } from '@/core/page/location'
import { shareSDK } from '@/core/share/shareSDK'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { InvitationCardView } from './InvitationCardView'

/** The card that invites friends to a live lesson. */
export const InvitationCardController = Controllers.createClass({
  lesson: slot<Immutable<LiveLesson> | undefined>(),
  /** The last load was refused or never answered. */
  hasFailed: false,

  initialize() {
    this.loadView(InvitationCardView)
  },

  onCreate() {
    return this.fetch()
  },
  // The card is good for some minutes only.
  onResume() {
    this.fetch()
  },
  async fetch() {
    const educationCourseId = location.getSegment(2, this.__url)
    const lesson = await ask<LiveLesson>('/course/get', { educationCourseId })
    this.hasFailed = !lesson
    if (lesson) this.lesson = toImmutable(lesson)
    this.__update()
  },

  /** Says what is shared: the picture of the card, which the service makes. */
  setShare() {
    const { lesson } = this
    const title = `${lesson?.get('title')} By ${lesson?.get('clientName')}`
    const card = lesson?.get('inviteCard')
    // Where the service has made none, friends get the lesson itself.
    const lessonLink = `/live/lesson/${lesson?.get('educationCourseId')}`
    shareSDK.setConfig({ title, desc: title, imgUrl: card || lesson?.get('image'), link: card || lessonLink })
  },

  render() {
    return { lesson: this.lesson, hasFailed: this.hasFailed }
  },
})
export type InvitationCardController = InstanceType<typeof InvitationCardController>
