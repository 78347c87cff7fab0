import { Models, slot } from '@/core/framework/createClass'
import { categoryCourses } from './categoryCourses'

/** The courses of the category that the screen's address names. */
export const categoryLessonModel = Models.createClass({
  list: slot<ReturnType<typeof categoryCourses>>(),

  initialize() {
    this.list = categoryCourses(this.getQueryArgv('contentId'))
  },

  fetch() {
    return this.list.fetch(() => this.change())
  },
  fetchMore() {
    return this.list.fetchNext(() => this.change())
  },
  get() {
    return this.list.get()
  },
})
export type categoryLessonModel = InstanceType<typeof categoryLessonModel>
