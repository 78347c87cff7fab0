import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { TeacherView } from './TeacherView'
import { universityTeacherModel } from './universityTeacherModel'

export type TeacherList = 'allCourse' | 'newCourse' | 'homework'

export const TeacherController = Controllers.createClass({
  models: { universityTeacherModel },
  passes: { universityTeacherModel: ['like'] },

  initialize() {
    this.loadView(whenLoaded(TeacherView, ({ teacherInfo }) => !teacherInfo.isEmpty()))
  },

  onCreate() {
    this.fetch('allCourse')
  },
  /** Teachers come back here after they have changed what it says of them. */
  onShow() {
    this.universityTeacherModel.fetchTeacherInfo()
  },
  fetch(list: TeacherList) {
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
