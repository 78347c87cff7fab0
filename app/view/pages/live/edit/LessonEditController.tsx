import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { autoSaveMixin } from '@/view/shared/autoSaveMixin'
import { degreeModel } from '../degreeModel'
import { DegreeChooser } from './DegreeChooser'
import { LessonEditView } from './LessonEditView'
import { liveLessonEditModel } from './liveLessonEditModel'

/** The form on which a teacher edits a live lesson. Each change is saved immediately. */
export const LessonEditController = Controllers.createClass({
  uses: [autoSaveMixin],
  models: { liveLessonEditModel, degreeModel },
  passes: { liveLessonEditModel: ['dataOnChange', 'imagesOnChange'] },

  initialize() {
    this.loadView(withLoadingPage(LessonEditView, ({ lesson }) => !lesson.isEmpty(), '设置信息'))
    this.saver = this.liveLessonEditModel.saver
  },
  onCreate() {
    this.liveLessonEditModel.fetch()
    this.degreeModel.fetch()
  },

  async chooseDegree() {
    const { record } = this.degreeModel
    if (record.get().isEmpty() && !(await page.loadBeforeOpening(record.fetchOnTap()))) return
    page.showView(
      <DegreeChooser
        itemsData={record.get().get('degreeData')}
        value={this.liveLessonEditModel.teacherInfo.get().get('educationDegreeId')}
        onChange={(degree) => this.dataOnChange(degree)}
      />,
    )
  },

  /**
   * Called when the teacher confirms the form. Each change has already been sent, so this only closes the form, which
   * waits for pending requests: see `autoSaveMixin`.
   */
  async save() {
    page.back()
    if (await this.saver.saveAll()) message('数据存储成功')
  },

  render() {
    const { teacherInfo, images } = this.liveLessonEditModel
    return { lesson: teacherInfo.get(), images, loading: teacherInfo.loading }
  },
})
export type LessonEditController = InstanceType<typeof LessonEditController>
