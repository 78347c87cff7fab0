import { linkRow } from '@/components/content/contentItem'
import { followRow, likeAnswerRow, type RowAction, rewardRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Rows, recordIn } from '@/core/list/rows'
import { rec, toImmutable } from '@/core/util/immutable'
import type { Answer, AnswerRecord } from '../questionTypes'

/** The answer that the screen's address names, with what its reader does to it. */
export const questionAnswerModel = Models.createClass({
  contentId: '',
  /** Has no `contentId` until it has come. */
  answerData: rec({}) as unknown as Answer,
  /** The last load was refused or never answered. */
  hasFailed: false,
  /** The answer as the only row of a list. */
  self: slot<Rows<Answer>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.self = recordIn(this, 'answerData')
  },

  getAnswerData() {
    return this.answerData
  },

  async fetch() {
    const answer = await ask<{ content?: AnswerRecord }>('/question/getAnswer', { contentId: this.contentId })
    this.hasFailed = !answer?.content
    if (answer?.content) this.answerData = toImmutable(linkRow(answer.content))
    this.change()
  },

  clickAgreen() {
    return this.act(likeAnswerRow, 'contentId')
  },
  reward() {
    return this.act(rewardRow, 'contentId')
  },
  /** Follows the author, or ends that. */
  followAndUnfollow() {
    return this.act(followRow, 'clientId')
  },

  act(action: RowAction, id: 'contentId' | 'clientId') {
    return action(this.self, this.contentId, this.answerData.get(id))
  },
})
export type questionAnswerModel = InstanceType<typeof questionAnswerModel>
