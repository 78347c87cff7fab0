import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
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

  initialize() {
    this.loadView(CardEditView)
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
    const activityContentId = Number(location.getSegment(1, this.__url))
    return this.dishEditModel.publishDish({ ...card, title, parentContentId: 0 }, { activityContentId })
  },

  render() {
    return { look: lookOf(this.__url) }
  },
})
export type CardEditController = InstanceType<typeof CardEditController>
