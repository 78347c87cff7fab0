import type { Area } from '../../area'
import { expertHandlers } from './experts'
import { medalHandlers } from './medals'
import { moodHandlers } from './moods'
import { signinHandlers } from './signin'
import { taskHandlers } from './tasks'

export const signinArea: Area = {
  idRange: [15_001, 15_999],
  handlers: [signinHandlers, taskHandlers, medalHandlers, moodHandlers, expertHandlers],
}
