import { focusEvents } from '@/core/navigation/focusEvents'
import { page } from '@/core/page/page'
import { BindSuccessDialog } from './BindSuccessDialog'

/** A login has been bound: its page closes if the user is still there, and once that is done the user reads what comes next. */
export async function tellBound(screen: { isOnTop(): boolean }, leave: () => unknown) {
  if (screen.isOnTop()) {
    const arrived = focusEvents.arrived()
    await leave()
    await arrived
  }
  page.showView(<BindSuccessDialog />)
}
