import type { Area } from '../../area'
import { activityHandlers } from './activity'

export const activityArea: Area = {
  idRange: [9901, 10_999],
  handlers: [activityHandlers],
}
