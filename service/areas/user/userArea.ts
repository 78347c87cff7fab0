import type { Area } from '../../area'
import { memberAnswers } from './members'
import { messageAnswers } from './messages'

export const userArea: Area = {
  ids: [14_001, 14_999],
  answers: [memberAnswers, messageAnswers],
}
