import type { Area } from '../../area'
import { createCourses } from './courses'

export const courseArea: Area = {
  ids: [8001, 8999],
  contents: createCourses,
  answers: [],
}
