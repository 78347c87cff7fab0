import type { ServiceModule } from '../../serviceModule'
import { activityHandlers } from './activity'

export const activityModule: ServiceModule = {
  idRange: [9901, 10_999],
  handlers: [activityHandlers],
}
