import { message } from '@/core/dialog/message'
import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/page/location'
import { page } from '@/core/page/page'
import { joinActivity } from '@/view/shared/activity'
import { dishEditModel } from '@/view/shared/dishEditModel'
import { keepsUnsent } from '@/view/shared/keepsUnsent'
import { lookOf } from '../board/boardLooks'
import { CardEditView } from './CardEditView'

export interface CardWords {
  introduce: string
  image: string[]
}

/** Writes a wish or a greeting for the activity that the screen's address names. */
export const CardEditController = Controllers.createClass({
  uses: [keepsUnsent('心愿')],
  models: { dishEditModel },
  /** What has been posted and could not join: the next try saves what has changed, and joins it. */
  posted: undefined as { contentId: number; words: string } | undefined,

  initialize() {
    this.loadView(CardEditView)
  },

  /** Puts the card into the activity and leaves. Gives whether that is done. */
  async commit(card: CardWords) {
    if (!(await this.settle(this.publish(card)))) return false
    message('发布成功')
    if (this.isOnTop()) page.back(1)
    return true
  },

  async publish(card: CardWords) {
    const words = JSON.stringify(card)
    if (this.posted?.words !== words) {
      const contentId = await this.dishEditModel.publishDish({
        ...card,
        title: location.getQueryArgv('title', this.__url) ?? '',
        parentContentId: 0,
        contentId: this.posted?.contentId,
      })
      if (!contentId) return false
      this.posted = { contentId, words }
    }
    const activityId = location.getSegment(1, this.__url) ?? ''
    return joinActivity(activityId, this.posted.contentId)
  },

  render() {
    return { look: lookOf(this.__url) }
  },
})
export type CardEditController = InstanceType<typeof CardEditController>
