import type { Area } from '../../area'
import { signAnswers } from './sign'
import { taskAnswers } from './tasks'

export const signinArea: Area = {
  ids: [15_001, 15_999],
  answers: [signAnswers, taskAnswers],
}
