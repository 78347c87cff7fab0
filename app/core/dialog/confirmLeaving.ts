import { useOverlayBack } from '@/core/overlay/useOverlayBack'
import { useUnsent } from '@/core/sending/unsent'
import { isAgreed } from './confirm'

/** Asks once before something is lost: "作品还没有发布，确定离开吗？" Gives whether to leave. */
export const confirmLeaving = (name: string, deed = '发布') => isAgreed(`${name}还没有${deed}，确定离开吗？`)

/** Closes a form that changes what stands already. Whoever would lose something is asked once. */
export async function leaveForm(isChanged: boolean, close: () => void) {
  if (!isChanged || (await confirmLeaving('修改', '保存'))) close()
}

/** The same for a form in an overlay: the one way out, for its own buttons and for the phone's back button. */
export function useLeaveForm(isChanged: boolean, close: () => void) {
  const leave = () => leaveForm(isChanged, close)
  useUnsent(isChanged)
  useOverlayBack(leave)
  return leave
}
