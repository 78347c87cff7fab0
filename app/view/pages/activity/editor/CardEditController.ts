import { Controllers, slot } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { entersPosts } from '@/view/shared/activity'
import { asksBeforeLeaving } from '@/view/shared/asksBeforeLeaving'
import { dishEditModel } from '@/view/shared/dishEditModel'
import { lookOf } from '../board/boardLooks'
import { CardEditView } from './CardEditView'

export interface CardWords {
  introduce: string
  image: string[]
}

/** Writes a wish or a greeting for the activity that the screen's address names. */
export const CardEditController = Controllers.createClass({
  uses: [asksBeforeLeaving('心愿')],
  models: { dishEditModel },
  enter: slot<ReturnType<typeof entersPosts>>(),

  initialize() {
    this.loadView(CardEditView)
    this.enter = entersPosts(location.getSegment(1, this.__url) ?? '')
  },

  /** Puts the card into the activity and leaves. Gives whether that is done. */
  async commit(card: CardWords) {
    if (!(await this.post(this.publish(card)))) return false
    message('发布成功')
    if (this.isOnTop()) page.back(1)
    return true
  },

  publish(card: CardWords) {
    const title = location.getQueryArgv('title', this.__url) ?? ''
    return this.enter(card, (words, contentId) =>
      this.dishEditModel.publishDish({ ...words, title, parentContentId: 0, contentId }),
    )
  },

  render() {
    return { look: lookOf(this.__url) }
  },
})
export type CardEditController = InstanceType<typeof CardEditController>
