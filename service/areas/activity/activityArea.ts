import type { Area } from '../../area'
import { activityAnswers } from './activity'

export const activityArea: Area = {
  ids: [9901, 10_999],
  answers: [activityAnswers],
}
