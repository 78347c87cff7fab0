import type { Area } from '../../area'
import { createQuestions } from './questions'

export const questionArea: Area = {
  ids: [5001, 6999],
  contents: createQuestions,
  answers: [],
}
