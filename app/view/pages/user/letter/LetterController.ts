import { confirm } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { LetterView } from './LetterView'
import { letterModel } from './letterModel'

/** The page with official messages, which the user can delete. */
export const LetterController = Controllers.createClass({
  models: { letterModel },
  passes: { letterModel: ['changeEditState', 'select'] },

  initialize() {
    this.loadView(LetterView)
  },

  onShow() {
    this.letterModel.fetch()
  },

  delete() {
    confirm('是否删除所选信息？', () => this.letterModel.delete())
  },
  clear() {
    confirm('确认要清空消息吗？！', () => this.letterModel.clear())
  },

  render() {
    return { letterData: this.letterModel.get(), editState: this.letterModel.getEditState() }
  },
})
export type LetterController = InstanceType<typeof LetterController>
