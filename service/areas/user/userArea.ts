import type { Area } from '../../area'
import { accountAnswers } from './account'
import { createDrafts, draftAnswers } from './drafts'
import { feedbackAnswers } from './feedback'
import { historyAnswers } from './history'
import { invitationAnswers } from './invitations'
import { memberAnswers } from './members'
import { messageAnswers } from './messages'
import { noticeAnswers } from './notices'

export const userArea: Area = {
  ids: [14_001, 14_999],
  contents: createDrafts,
  answers: [
    accountAnswers,
    draftAnswers,
    feedbackAnswers,
    historyAnswers,
    invitationAnswers,
    memberAnswers,
    messageAnswers,
    noticeAnswers,
  ],
}
