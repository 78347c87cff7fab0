import { listModel } from '@/core/list/listModel'
import { categoryCourses } from './categoryCourses'

/** The courses of the category that the screen's address names. */
export const categoryLessonModel = listModel((screen) => categoryCourses(screen, screen.getQueryArgv('contentId')))
export type categoryLessonModel = InstanceType<typeof categoryLessonModel>
