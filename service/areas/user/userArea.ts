import type { Area } from '../../area'
import { accountAnswers } from './account'
import { historyAnswers } from './history'
import { memberAnswers } from './members'
import { messageAnswers } from './messages'
import { noticeAnswers } from './notices'

export const userArea: Area = {
  ids: [14_001, 14_999],
  answers: [accountAnswers, historyAnswers, memberAnswers, messageAnswers, noticeAnswers],
}
