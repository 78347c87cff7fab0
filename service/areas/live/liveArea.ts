import type { Area } from '../../area'
import { authoringAnswers } from './authoring'
import { cornerAnswers } from './corner'
import { lessonAnswers } from './lessons'
import { roomSettingAnswers } from './roomSettings'
import { createLessons } from './sampleLessons'

export const liveArea: Area = {
  ids: [11_001, 11_999],
  contents: createLessons,
  answers: [authoringAnswers, lessonAnswers, roomSettingAnswers, cornerAnswers],
}
