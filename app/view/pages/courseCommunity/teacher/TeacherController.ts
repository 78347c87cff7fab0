import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { TeacherView } from './TeacherView'
import { universityTeacherModel } from './universityTeacherModel'

export type TeacherListName = 'allCourse' | 'newCourse' | 'homework'

export const TeacherController = Controllers.createClass({
  models: { universityTeacherModel },
  passes: { universityTeacherModel: ['like'] },

  initialize() {
    this.loadView(withLoadingPage(TeacherView, ({ teacherInfo }) => !teacherInfo.isEmpty()))
  },

  onCreate() {
    this.fetch('allCourse')
  },
  /**
   * Reloads the profile each time the page is shown: teachers can open their own page, edit their profile and come
   * back.
   */
  onShow() {
    this.universityTeacherModel.fetchTeacherInfo()
  },
  fetch(list: TeacherListName) {
    return this.universityTeacherModel[list].fetch()
  },

  render() {
    const { teacherInfo, allCourse, newCourse, homework } = this.universityTeacherModel
    return {
      teacherInfo: teacherInfo.get(),
      loading: teacherInfo.loading,
      allCourse: allCourse.get(),
      newCourse: newCourse.get(),
      newDishs: homework.get(),
    }
  },
})
export type TeacherController = InstanceType<typeof TeacherController>
