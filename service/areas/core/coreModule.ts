import type { ServiceModule } from '../../serviceModule'
import { coreHandlers } from './core'

export const coreModule: ServiceModule = {
  handlers: [coreHandlers],
}
