import { TouchableOpacity } from 'react-native'
import { TextInputPopup } from '@/components/ui/TextInputPopup'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { pictures } from '@/core/style/pictures'
import { message } from '@/core/util/message'
import type { MessageDraft, RoomActions } from '../roomActions'

interface MessageEditPopupProps extends OverlayProps, Pick<RoomActions, 'openMaterials'> {
  title: string
  /** The name under which an unsent text is kept. */
  draft: string
  /** Gives whether the service has taken it. */
  write(draft: MessageDraft): Promise<boolean>
}

/** Asks for a text or for one of the materials. What could not be sent stays. */
export function MessageEditPopup({ title, draft, write, openMaterials, _viewNode }: MessageEditPopupProps) {
  const confirm = (text: string) => {
    if (text.trim()) return write({ textType: 1, text })
    message('请输入内容')
    return false
  }
  const choose = () =>
    openMaterials(async (draft) => {
      if (await withLoading(write(draft))) page.hideView(_viewNode)
    })
  return (
    <TextInputPopup title={title} unsent={{ draft }} multiline save={confirm} _viewNode={_viewNode}>
      <TouchableOpacity accessibilityLabel="素材库" onPress={choose}>
        <SignedImage source={pictures.uploadIcon} style={{ width: 30, height: 30 }} />
      </TouchableOpacity>
    </TextInputPopup>
  )
}
