import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { dishEditModel } from '@/view/shared/dishEditModel'
import { getBoardLook } from '../board/boardLooks'
import { CardEditView } from './CardEditView'

export interface CardContent {
  introduce: string
  image: string[]
}

/** Form for a new wish or greeting card in an activity. The activity's id comes from the screen's URL. */
export const CardEditController = Controllers.createClass({
  models: { dishEditModel },

  initialize() {
    this.loadView(CardEditView)
  },

  async commit(card: CardContent) {
    if (!(await this.publish(card))) return false
    message('发布成功')
    if (this.isOnTop()) await page.back(1)
    return true
  },

  publish(card: CardContent) {
    const title = location.getQueryArgv('title', this.__url) ?? ''
    const activityContentId = Number(location.getSegment(1, this.__url))
    return this.dishEditModel.publishDish({ ...card, title, parentContentId: 0 }, { activityContentId })
  },

  render() {
    return { look: getBoardLook(this.__url) }
  },
})
export type CardEditController = InstanceType<typeof CardEditController>
