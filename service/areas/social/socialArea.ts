import type { Area } from '../../area'
import { socialAnswers } from './social'

export const socialArea: Area = {
  answers: [socialAnswers],
}
