import { linkRow } from '@/components/content/contentItem'
import { followRow, likeAnswerRow, rewardRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { AnswerItem, AnswerRecord } from '../questionTypes'

/** The answer that the screen's address names, with what its reader does to it. */
export const questionAnswerModel = Models.createClass({
  contentId: 0,
  answer: slot<LoadedRecord<AnswerItem>>(),

  initialize() {
    this.contentId = Number(this.getSegment(1))
    this.answer = new LoadedRecord(
      this,
      '/question/getAnswer',
      { contentId: this.contentId },
      ({ content }: { content?: AnswerRecord }) => content && linkRow(content),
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
  /** Follows the author, or ends that. */
  followAndUnfollow() {
    return followRow(this.answer, this.contentId, this.answer.get().get('clientId'))
  },
})
export type questionAnswerModel = InstanceType<typeof questionAnswerModel>
