import type { Area } from '../../area'
import { bindingHandlers } from './bindings'
import { loginHandlers } from './login'
import { sessionHandlers } from './session'
import { settingHandlers } from './settings'

export const accountArea: Area = {
  handlers: [sessionHandlers, loginHandlers, bindingHandlers, settingHandlers],
}
