import type { NavBarButton } from '@/components/ui/NavBar'
import { page } from '@/core/page/page'

/** For the navigation bar of pages with notifications. */
export const notificationSettingsButton: NavBarButton = { title: '设置', onPress: () => page.go('/pushSetting') }
