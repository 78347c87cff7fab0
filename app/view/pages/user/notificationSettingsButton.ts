import type { NavBarButton } from '@/components/ui/NavBar'
import { page } from '@/core/page/page'

/** A navigation bar button for pages with notifications. It opens the settings for push notifications. */
export const notificationSettingsButton: NavBarButton = { title: '设置', onPress: () => page.go('/pushSetting') }
