import { StyleSheet, TouchableOpacity } from 'react-native'
import { CenterOverlay } from '@/components/ui/CenterOverlay'
import { confirm } from '@/core/dialog/confirm'
import { openTopTip } from '@/core/dialog/tips'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { copyText } from '@/platform/clipboard'
import { type MessageRow, textTypes } from '../messageList'
import type { MessageDraft, RoomActions } from '../roomActions'
import { MessageEditPopup } from './MessageEditPopup'

interface OwnMessageMenuProps extends OverlayProps {
  data: MessageRow
  actions: RoomActions
}

export function OwnMessageMenu({ data, actions, _viewNode }: OwnMessageMenuProps) {
  const id = data.get('educationCourseTeacherMessageId') ?? 0
  const close = () => page.hideView(_viewNode)
  const isPlainText = data.get('textType') === textTypes.text && !data.get('educationCourseStudentMessageId')

  const copy = async () => {
    close()
    if (await copyText(data.get('text') ?? '')) openTopTip('已复制')
  }
  const revoke = () =>
    confirm('确认撤销该消息，不可退回操作？！', () => {
      withLoading(actions.sendCommand({ operate: 'revoke', id }))
      close()
    })
  const edit = (title: string, operate: 'insertMsg' | 'change') => () => {
    close()
    const write = (draft: MessageDraft) => actions.sendCommand({ id, operate, ...draft })
    const draft = `live ${operate} ${id}`
    page.showView(
      <MessageEditPopup title={title} draftName={draft} write={write} openMaterials={actions.openMaterials} />,
    )
  }

  const rows = [
    ...(isPlainText ? [{ title: '复制', press: copy }] : []),
    { title: '撤销', press: revoke },
    { title: '插入', press: edit('插入内容', 'insertMsg') },
    { title: '更换', press: edit('更换内容', 'change') },
  ]
  return (
    <CenterOverlay style={styles.box} _viewNode={_viewNode}>
      {rows.map(({ title, press }, index) => (
        <TouchableOpacity key={title} style={[styles.row, index > 0 && styles.line]} onPress={press}>
          <Text style={styles.title}>{title}</Text>
        </TouchableOpacity>
      ))}
    </CenterOverlay>
  )
}

const styles = StyleSheet.create({
  box: { width: common.size.width - 40 },
  row: { height: 48, paddingHorizontal: 20, justifyContent: 'center' },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#ddd' },
  title: { fontSize: 16 },
})
