import type { NavBarButton } from '@/components/ui/NavBar'
import { page } from '@/core/page/page'
import { images } from '@/core/style/images'
import type { Immutable } from '@/core/util/immutable'
import type { RemindCount } from './remindModel'

/** What the number on the button is the sum of. */
const UNREAD = ['commentNum', 'otherNum', 'rewardNum', 'letterNum', 'questionNum', 'feedbackNum', 'courseNum'] as const

/** Leads from a navigation bar to the messages, and tells how many are new: those of `UNREAD` and `more`. */
export const messageButton = (remindCount: Immutable<RemindCount>, more = 0): NavBarButton => ({
  source: images.navigation.message,
  title: '消息',
  badge: UNREAD.reduce((sum, name) => sum + (remindCount.get(name) ?? 0), more),
  onPress: () => page.go('/remind/all'),
})
