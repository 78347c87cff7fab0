import { TouchableOpacity } from 'react-native'
import { TextInputPopup } from '@/components/ui/TextInputPopup'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { pictures } from '@/core/style/pictures'
import { message } from '@/core/util/message'
import { textTypes } from '../messageList'
import type { MessageDraft, RoomActions } from '../roomActions'

interface MessageEditPopupProps extends OverlayProps, Pick<RoomActions, 'openMaterials'> {
  title: string
  /** Name under which unsent text is stored. */
  draftName: string
  /** Resolves to true if the server has saved the message. */
  write(draft: MessageDraft): Promise<boolean>
}

/** Asks for a text, or a picture or video from the material library, to insert or replace a message. */
export function MessageEditPopup({ title, draftName, write, openMaterials, _viewNode }: MessageEditPopupProps) {
  const confirm = (text: string) => {
    if (text.trim()) return write({ textType: textTypes.text, text })
    message('请输入内容')
    return false
  }
  const choose = () =>
    openMaterials(async (draft) => {
      if (await withLoading(write(draft))) page.hideView(_viewNode)
    })
  return (
    <TextInputPopup title={title} draftName={draftName} multiline save={confirm} _viewNode={_viewNode}>
      <TouchableOpacity accessibilityLabel="素材库" onPress={choose}>
        <SignedImage source={pictures.uploadIcon} style={{ width: 30, height: 30 }} />
      </TouchableOpacity>
    </TextInputPopup>
  )
}
