import type { Area } from '../../area'
import { authoringHandlers } from './authoring'
import { lessonHandlers } from './lessons'
import { ownLessonHandlers } from './ownLessons'
import { roomSettingHandlers } from './roomSettings'
import { createLessons } from './sampleLessons'

export const liveArea: Area = {
  idRange: [11_001, 11_999],
  createContents: createLessons,
  handlers: [authoringHandlers, lessonHandlers, roomSettingHandlers, ownLessonHandlers],
}
