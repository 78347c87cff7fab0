import type { Area } from '../../area'
import { accountAnswers } from './account'
import { createOldDishes } from './clientDishes'
import { clientWorkAnswers } from './clientWorks'
import { courseNoticeAnswers } from './courseNotices'
import { createDrafts, draftAnswers } from './drafts'
import { favouriteAnswers } from './favourites'
import { feedbackAnswers } from './feedback'
import { followAnswers } from './follows'
import { historyAnswers } from './history'
import { invitationAnswers } from './invitations'
import { letterAnswers } from './letters'
import { memberAnswers } from './members'
import { messageAnswers } from './messages'
import { noticeAnswers } from './notices'
import { remindAnswers } from './reminds'

export const userArea: Area = {
  ids: [14_001, 14_999],
  contents: (state) => [...createDrafts(), ...createOldDishes(state)],
  answers: [
    accountAnswers,
    clientWorkAnswers,
    courseNoticeAnswers,
    draftAnswers,
    favouriteAnswers,
    feedbackAnswers,
    followAnswers,
    historyAnswers,
    invitationAnswers,
    letterAnswers,
    memberAnswers,
    messageAnswers,
    noticeAnswers,
    remindAnswers,
  ],
}
