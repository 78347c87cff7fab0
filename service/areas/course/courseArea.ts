import type { Area } from '../../area'
import { courseHandlers } from './course'
import { createCourses } from './courses'
import { faqHandlers } from './faq'
import { createHomework, homeworkHandlers } from './homework'
import { learnHandlers } from './learn'
import { schoolHandlers } from './school'
import { schoolListHandlers } from './schoolLists'
import { createSeries } from './series'

export const courseArea: Area = {
  idRange: [8001, 8999],
  createContents: (state) => {
    const courses = createCourses(state)
    return [...courses, ...createSeries(state, courses), ...createHomework(state, courses)]
  },
  handlers: [courseHandlers, schoolHandlers, schoolListHandlers, homeworkHandlers, faqHandlers, learnHandlers],
}
