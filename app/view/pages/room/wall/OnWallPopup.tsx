import { TextInputPopup } from '@/components/ui/TextInputPopup'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { message } from '@/core/util/message'

interface OnWallPopupProps extends OverlayProps {
  /** Id of the student's post. */
  id: number
  /** Returns false if there is no connection. The text then stays in the field. */
  answer(text: string): boolean
}

/** Asks a teacher for a reply to a student's post. The post and the reply then appear in the live room. */
export function OnWallPopup({ id, answer, _viewNode }: OnWallPopupProps) {
  const confirm = (text: string) => {
    if (text.trim()) return answer(text.trim())
    message('请编辑内容')
    return false
  }
  return (
    <TextInputPopup
      title="上墙"
      draftName={`live answer ${id}`}
      placeholder="点击确认后，回复内容会同步到直播主屏"
      multiline
      save={confirm}
      _viewNode={_viewNode}
    />
  )
}
