import type { Area } from '../../area'
import { signAnswers } from './sign'

export const signinArea: Area = {
  ids: [15_001, 15_999],
  answers: [signAnswers],
}
