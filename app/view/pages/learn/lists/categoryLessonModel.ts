import { createListModel } from '@/core/list/createListModel'
import { createCategoryCourseList } from './createCategoryCourseList'

/** The courses of the category whose id is in the page's URL. */
export const categoryLessonModel = createListModel((screen) =>
  createCategoryCourseList(screen, screen.getQueryArgv('contentId')),
)
export type categoryLessonModel = InstanceType<typeof categoryLessonModel>
