import { page } from '@/core/page/page'
import { umessage } from '@/core/push/umessage'
import { links } from '@/platform/links'

export function _handleUrl(address?: string | null) {
  if (address && page.validateLink(address)) return page.openFromOutside(address)
}

/**
 * Opens the notification or link that launched the app, and then every link that arrives while it runs. Returns the
 * unsubscribe function.
 */
export function _handleInitialLink(payload?: unknown) {
  if (payload) {
    try {
      umessage.handleUserInfo((payload as { data?: unknown }).data ?? payload)
    } catch (error) {
      console.warn(error)
    }
  }
  links.takeInitial().then(_handleUrl)
  return links.subscribe(_handleUrl)
}
