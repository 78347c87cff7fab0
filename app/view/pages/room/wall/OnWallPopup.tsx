import { TextInputPopup } from '@/components/ui/TextInputPopup'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { message } from '@/core/util/message'

interface OnWallPopupProps extends OverlayProps {
  /** The student's post. */
  id: number
  /** Gives false when there is no connection: the text then stays. */
  answer(text: string): boolean
}

/** Asks for the answer with which a student's post goes to the main screen. */
export function OnWallPopup({ id, answer, _viewNode }: OnWallPopupProps) {
  const confirm = (text: string) => {
    if (text.trim()) return answer(text.trim())
    message('请编辑内容')
    return false
  }
  return (
    <TextInputPopup
      title="上墙"
      unsent={{ draft: `live answer ${id}` }}
      placeholder="点击确认后，回复内容会同步到直播主屏"
      multiline
      save={confirm}
      _viewNode={_viewNode}
    />
  )
}
