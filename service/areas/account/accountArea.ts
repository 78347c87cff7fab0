import type { Area } from '../../area'
import { bindingAnswers } from './bindings'
import { loginAnswers } from './login'
import { sessionAnswers } from './session'
import { settingAnswers } from './settings'

export const accountArea: Area = {
  answers: [sessionAnswers, loginAnswers, bindingAnswers, settingAnswers],
}
