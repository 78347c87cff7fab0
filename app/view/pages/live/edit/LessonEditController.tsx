import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { savesEachChange } from '@/view/shared/savesEachChange'
import { degreeModel } from '../degreeModel'
import { DegreeChooser } from './DegreeChooser'
import { LessonEditView } from './LessonEditView'
import { liveLessonEditModel } from './liveLessonEditModel'

/** A live lesson in the hands of its teacher. */
export const LessonEditController = Controllers.createClass({
  uses: [savesEachChange],
  models: { liveLessonEditModel, degreeModel },
  passes: { liveLessonEditModel: ['dataOnChange', 'imagesOnChange'] },

  initialize() {
    this.loadView(whenLoaded(LessonEditView, ({ lesson }) => !lesson.isEmpty(), '设置信息'))
    this.saver = this.liveLessonEditModel.saver
  },
  onCreate() {
    this.liveLessonEditModel.fetch()
    this.degreeModel.fetch()
  },

  async chooseDegree() {
    const { record } = this.degreeModel
    if (record.get().isEmpty() && !(await page.waitFor(record.fetchOnTap()))) return
    page.showView(
      <DegreeChooser
        itemsData={record.get().get('degreeData')}
        value={this.liveLessonEditModel.teacherInfo.get().get('educationDegreeId')}
        onChange={(degree) => this.dataOnChange(degree)}
      />,
    )
  },

  /** Every change has been sent already: this waits for the answers, and sends again what has failed. */
  async save() {
    if (!(await this.saveRest('仍要离开'))) return
    if (this.saver.getUnsaved()) this.saver.giveUp()
    else message('数据存储成功')
    if (this.isOnTop()) page.back()
  },

  render() {
    const { teacherInfo, images } = this.liveLessonEditModel
    return { lesson: teacherInfo.get(), images, loading: teacherInfo.loading }
  },
})
export type LessonEditController = InstanceType<typeof LessonEditController>
