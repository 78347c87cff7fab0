import type { NavBarButton } from '@/components/ui/NavBar'
import { page } from '@/core/page/page'

/** Leads from the pages of messages to where the user chooses what the phone tells. */
export const pushSettingButton: NavBarButton = { title: '设置', onPress: () => page.go('/pushSetting') }
