import { withLoading } from '@/core/dialog/loading'
import { message } from '@/core/dialog/message'
import { Controllers, slot } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { oneAtATime } from '@/core/util/oneAtATime'
import { settleUnsaved } from '@/view/shared/settleUnsaved'
import { degreeModel } from '../degreeModel'
import { DegreeChooser } from './DegreeChooser'
import { LessonEditView } from './LessonEditView'
import { liveLessonEditModel } from './liveLessonEditModel'

/** A live lesson in the hands of its teacher. Its screen closes when everything is saved, or the teacher says so. */
export const LessonEditController = Controllers.createClass({
  models: { liveLessonEditModel, degreeModel },
  passes: { liveLessonEditModel: ['dataOnChange', 'imagesOnChange'] },
  settle: slot<() => Promise<boolean | undefined>>(),

  initialize() {
    this.loadView(LessonEditView)
    this.settle = oneAtATime(() => settleUnsaved(this.liveLessonEditModel.saver, '仍要离开'))
  },
  onCreate() {
    this.liveLessonEditModel.fetch()
    this.degreeModel.getDegree()
  },
  canClose() {
    return !this.liveLessonEditModel.saver.getUnsaved() || this.settleAndLeave()
  },
  async settleAndLeave() {
    const isSettled = await this.settle()
    if (isSettled) this.liveLessonEditModel.saver.giveUp()
    return !!isSettled
  },

  async chooseDegree() {
    if (this.degreeModel.degreeData.isEmpty()) await this.degreeModel.getDegree()
    const { degreeData } = this.degreeModel
    if (degreeData.isEmpty() || !this.isOnTop()) return
    page.showView(
      <DegreeChooser
        itemsData={degreeData}
        value={this.liveLessonEditModel.teacherInfo.get().get('educationDegreeId')}
        onChange={(degree) => this.dataOnChange(degree)}
      />,
    )
  },

  /** Every change has been sent already: this waits for the answers, and sends again what has failed. */
  async save() {
    if (!(await withLoading(this.liveLessonEditModel.saver.store()))) return
    message('数据存储成功')
    if (this.isOnTop()) page.back()
  },

  render() {
    const { teacherInfo, images } = this.liveLessonEditModel
    return { lesson: teacherInfo.get(), images, loading: teacherInfo.loading }
  },
})
export type LessonEditController = InstanceType<typeof LessonEditController>
