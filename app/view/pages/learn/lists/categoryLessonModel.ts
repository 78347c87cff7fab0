import { createListModel } from '@/core/list/createListModel'
import { createCategoryCourseList } from './createCategoryCourseList'

export const categoryLessonModel = createListModel((screen) =>
  createCategoryCourseList(screen, screen.getQueryArgv('contentId')),
)
export type categoryLessonModel = InstanceType<typeof categoryLessonModel>
