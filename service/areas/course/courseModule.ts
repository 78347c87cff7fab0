import type { ServiceModule } from '../../serviceModule'
import { courseHandlers } from './course'
import { coursePageHandlers } from './coursePage'
import { createCourses } from './courses'
import { faqHandlers } from './faq'
import { createHomework, homeworkHandlers } from './homework'
import { learnHandlers } from './learn'
import { schoolListHandlers } from './schoolLists'
import { createSeries } from './series'

export const courseModule: ServiceModule = {
  idRange: [8001, 8999],
  createContents: (state) => {
    const courses = createCourses(state)
    return [...courses, ...createSeries(state, courses), ...createHomework(state, courses)]
  },
  handlers: [courseHandlers, coursePageHandlers, schoolListHandlers, homeworkHandlers, faqHandlers, learnHandlers],
}
