import type { ServiceModule } from '../../serviceModule'
import { expertHandlers } from './experts'
import { medalHandlers } from './medals'
import { moodHandlers } from './moods'
import { signinHandlers } from './signin'
import { taskHandlers } from './tasks'

export const signinModule: ServiceModule = {
  idRange: [15_001, 15_999],
  handlers: [signinHandlers, taskHandlers, medalHandlers, moodHandlers, expertHandlers],
}
