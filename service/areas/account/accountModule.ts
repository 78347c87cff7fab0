import type { ServiceModule } from '../../serviceModule'
import { bindingHandlers } from './bindings'
import { loginHandlers } from './login'
import { sessionHandlers } from './session'
import { settingHandlers } from './settings'

export const accountModule: ServiceModule = {
  handlers: [sessionHandlers, loginHandlers, bindingHandlers, settingHandlers],
}
