import type { Area } from '../../area'
import { coreHandlers } from './core'

export const coreArea: Area = {
  handlers: [coreHandlers],
}
