import type { Area } from '../../area'
import { lessonAnswers } from './lessons'
import { roomSettingAnswers } from './roomSettings'

export const liveArea: Area = {
  ids: [11_001, 11_999],
  answers: [lessonAnswers, roomSettingAnswers],
}
