import { focusEvents } from '@/core/navigation/focusEvents'
import { page } from '@/core/page/page'
import { BindSuccessDialog } from './BindSuccessDialog'

/**
 * Called when a QQ or WeChat login was bound. If the user is still on the page, closes it with `leave` and waits for
 * the transition. Then shows the success dialog.
 */
export async function showBindSuccess(screen: { isOnTop(): boolean }, leave: () => unknown) {
  if (screen.isOnTop()) {
    const arrived = focusEvents.waitForNextTransition()
    await leave()
    await arrived
  }
  page.showView(<BindSuccessDialog />)
}
