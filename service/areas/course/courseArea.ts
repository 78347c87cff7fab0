import type { Area } from '../../area'
import { courseAnswers } from './course'
import { createCourses } from './courses'
import { faqAnswers } from './faq'
import { createHomework, homeworkAnswers } from './homework'
import { learnAnswers } from './learn'
import { schoolAnswers } from './school'
import { schoolListAnswers } from './schoolLists'
import { createSeries } from './series'

export const courseArea: Area = {
  ids: [8001, 8999],
  contents: (state) => {
    const courses = createCourses(state)
    return [...courses, ...createSeries(state, courses), ...createHomework(state, courses)]
  },
  answers: [courseAnswers, schoolAnswers, schoolListAnswers, homeworkAnswers, faqAnswers, learnAnswers],
}
