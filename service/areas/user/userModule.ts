import type { ServiceModule } from '../../serviceModule'
import { courseNotificationHandlers } from './courseNotifications'
import { createDrafts, draftHandlers } from './drafts'
import { favoriteHandlers } from './favorites'
import { feedbackHandlers } from './feedback'
import { followHandlers } from './follows'
import { friendInvitationHandlers } from './friendInvitations'
import { historyHandlers } from './history'
import { letterHandlers } from './letters'
import { memberHandlers } from './members'
import { messageCenterHandlers } from './messageCenter'
import { noticeHandlers } from './notices'
import { notificationHandlers } from './notifications'
import { createOlderDishes } from './olderDishes'
import { ownProfileHandlers } from './ownProfile'
import { profileContentHandlers } from './profileContents'

export const userModule: ServiceModule = {
  idRange: [14_001, 14_999],
  createContents: (state) => [...createDrafts(), ...createOlderDishes(state)],
  handlers: [
    ownProfileHandlers,
    profileContentHandlers,
    courseNotificationHandlers,
    draftHandlers,
    favoriteHandlers,
    feedbackHandlers,
    followHandlers,
    historyHandlers,
    friendInvitationHandlers,
    letterHandlers,
    memberHandlers,
    messageCenterHandlers,
    noticeHandlers,
    notificationHandlers,
  ],
}
