import { Controllers } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { TeacherView } from './TeacherView'
import { universityTeacherModel } from './universityTeacherModel'

export type TeacherList = 'allCourse' | 'newCourse' | 'homework'

export const TeacherController = Controllers.createClass({
  models: { universityTeacherModel },

  initialize() {
    this.loadView(TeacherView)
  },

  onCreate() {
    this.fetch('allCourse')
    return this.universityTeacherModel.fetchTeacherInfo()
  },
  fetch(list: TeacherList) {
    return this.universityTeacherModel[list].fetch()
  },
  fetchMore(list: TeacherList) {
    return this.universityTeacherModel[list].fetchNext()
  },
  like(key: RowKey) {
    return this.universityTeacherModel.like(key)
  },

  render() {
    const { teacherInfo, hasFailed, allCourse, newCourse, homework } = this.universityTeacherModel
    return { teacherInfo, hasFailed, allCourse: allCourse.get(), newCourse: newCourse.get(), newDishs: homework.get() }
  },
})
export type TeacherController = InstanceType<typeof TeacherController>
