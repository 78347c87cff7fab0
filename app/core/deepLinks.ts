import { page } from '@/core/page/page'
import { umessage } from '@/core/push/umessage'
import { links } from '@/platform/links'

const isOurs = (address?: string | null): address is string => !!address && page.validateLink(address)

/** Opens what launched the app, and every link that comes while it runs. Gives what ends that. */
export function _handleInitialLink(payload?: unknown) {
  if (payload) {
    try {
      umessage.handleUserInfo((payload as { data?: unknown }).data ?? payload)
    } catch (error) {
      console.warn(error)
    }
  }
  links.takeInitial().then((address) => isOurs(address) && page.go(address))
  return links.subscribe((address) => isOurs(address) && page.openFromOutside(address))
}
