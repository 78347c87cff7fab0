import { TouchableOpacity } from 'react-native'
import { TextInputPopup } from '@/components/ui/TextInputPopup'
import { message } from '@/core/dialog/message'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { pictures } from '@/core/style/pictures'
import type { MaterialPost, RoomActions } from '../roomActions'

interface MessageEditPopupProps extends OverlayProps, Pick<RoomActions, 'openMaterials'> {
  title: string
  /** Gives false when there is no connection. */
  send(post: MaterialPost): boolean
}

/** Asks for a text or for one of the materials. What could not be sent stays. */
export function MessageEditPopup({ title, send, openMaterials, _viewNode }: MessageEditPopupProps) {
  const confirm = (text: string) => {
    if (text.trim()) return send({ textType: 1, text })
    message('请输入内容')
    return false
  }
  const choose = () =>
    openMaterials((post) => {
      if (send(post)) page.hideView(_viewNode)
    })
  return (
    <TextInputPopup title={title} multiline save={confirm} _viewNode={_viewNode}>
      <TouchableOpacity accessibilityLabel="素材库" onPress={choose}>
        <SignedImage source={pictures.uploadIcon} style={{ width: 30, height: 30 }} />
      </TouchableOpacity>
    </TextInputPopup>
  )
}
