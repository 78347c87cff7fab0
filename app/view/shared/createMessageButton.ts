import type { NavBarButton } from '@/components/ui/NavBar'
import { page } from '@/core/page/page'
import { images } from '@/core/style/images'
import type { Immutable } from '@/core/util/immutable'
import type { RemindCount } from './remindModel'

/** Fields of `RemindCount` that are added up for the badge of the message button. */
const UNREAD_COUNT_FIELDS = [
  'commentNum',
  'otherNum',
  'rewardNum',
  'letterNum',
  'questionNum',
  'feedbackNum',
  'courseNum',
] as const

/**
 * Returns the navigation bar button that opens the messages. Its badge shows the number of unread messages plus `more`.
 */
export const createMessageButton = (remindCount: Immutable<RemindCount>, more = 0): NavBarButton => ({
  source: images.navigation.message,
  title: '消息',
  badge: UNREAD_COUNT_FIELDS.reduce((sum, name) => sum + (remindCount.get(name) ?? 0), more),
  onPress: () => page.go('/remind/all'),
})
