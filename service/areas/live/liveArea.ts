import type { Area } from '../../area'
import { lessonAnswers } from './lessons'

export const liveArea: Area = {
  ids: [11_001, 11_999],
  answers: [lessonAnswers],
}
