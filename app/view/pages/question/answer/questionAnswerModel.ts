import { addKeyAndLink } from '@/components/content/contentItem'
import { followRowUser, likeAnswerRow, rewardRow } from '@/components/content/rowActions'
import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { AnswerItem, AnswerRecord } from '../questionTypes'

/** The answer whose id is in the screen's URL, and what the user can do with it: like, reward, follow the author. */
export const questionAnswerModel = Models.createClass({
  contentId: 0,
  answer: declareField<LoadedRecord<AnswerItem>>(),

  initialize() {
    this.contentId = Number(this.getSegment(1))
    this.answer = new LoadedRecord(
      this,
      '/question/getAnswer',
      { contentId: this.contentId },
      ({ content }: { content?: AnswerRecord }) => content && addKeyAndLink(content),
    )
  },

  fetch() {
    return this.answer.fetch()
  },

  clickAgreen() {
    return likeAnswerRow(this.answer, this.contentId, this.contentId)
  },
  reward() {
    return rewardRow(this.answer, this.contentId, this.contentId)
  },
  followAndUnfollow() {
    return followRowUser(this.answer, this.contentId, this.answer.get().get('clientId'))
  },
})
export type questionAnswerModel = InstanceType<typeof questionAnswerModel>
