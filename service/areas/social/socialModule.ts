import type { ServiceModule } from '../../serviceModule'
import { socialHandlers } from './social'

export const socialModule: ServiceModule = {
  handlers: [socialHandlers],
}
