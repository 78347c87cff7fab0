import type { Area } from '../../area'
import { pointAnswers } from './points'

export const mallArea: Area = {
  ids: [16_001, 16_999],
  answers: [pointAnswers],
}
