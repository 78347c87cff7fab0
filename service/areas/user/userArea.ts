import type { Area } from '../../area'
import { accountHandlers } from './account'
import { courseNoticeHandlers } from './courseNotices'
import { createDrafts, draftHandlers } from './drafts'
import { favoriteHandlers } from './favorites'
import { feedbackHandlers } from './feedback'
import { followHandlers } from './follows'
import { historyHandlers } from './history'
import { invitationHandlers } from './invitations'
import { letterHandlers } from './letters'
import { memberHandlers } from './members'
import { messageHandlers } from './messages'
import { noticeHandlers } from './notices'
import { notificationHandlers } from './notifications'
import { createOlderDishes } from './olderDishes'
import { profileContentHandlers } from './profileContents'

export const userArea: Area = {
  idRange: [14_001, 14_999],
  createContents: (state) => [...createDrafts(), ...createOlderDishes(state)],
  handlers: [
    accountHandlers,
    profileContentHandlers,
    courseNoticeHandlers,
    draftHandlers,
    favoriteHandlers,
    feedbackHandlers,
    followHandlers,
    historyHandlers,
    invitationHandlers,
    letterHandlers,
    memberHandlers,
    messageHandlers,
    noticeHandlers,
    notificationHandlers,
  ],
}
