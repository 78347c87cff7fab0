import type { ServiceModule } from '../../serviceModule'
import { authoringHandlers } from './authoring'
import { enrollmentHandlers } from './enrollments'
import { lessonHandlers } from './lessons'
import { roomSettingHandlers } from './roomSettings'
import { createLessons } from './sampleLessons'

export const liveModule: ServiceModule = {
  idRange: [11_001, 11_999],
  createContents: createLessons,
  handlers: [authoringHandlers, lessonHandlers, roomSettingHandlers, enrollmentHandlers],
}
