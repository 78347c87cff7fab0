import { focusEvents } from '@/core/navigation/focusEvents'
import { page } from '@/core/page/page'
import { BindSuccessDialog } from './BindSuccessDialog'

/**
 * Shows the success dialog after a QQ or WeChat login was bound. If the user is still on the page, first closes it with
 * `leave`, and waits for the end of the transition.
 */
export async function showBindSuccess(screen: { isOnTop(): boolean }, leave: () => unknown) {
  if (screen.isOnTop()) {
    const arrived = focusEvents.waitForNextTransition()
    await leave()
    await arrived
  }
  page.showView(<BindSuccessDialog />)
}
