import { StyleSheet, TouchableOpacity } from 'react-native'
import { CenterOverlay } from '@/components/ui/CenterOverlay'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { Text } from '@/core/style/Text'

interface StudentManagePopupProps extends OverlayProps {
  isForbid: boolean
  forbid(): void
  remove(): void
}

export function StudentManagePopup({ isForbid, forbid, remove, _viewNode }: StudentManagePopupProps) {
  const rows = [
    { title: isForbid ? '解禁' : '禁言', press: forbid },
    { title: '删除', press: remove },
  ]
  return (
    <CenterOverlay style={styles.box} _viewNode={_viewNode}>
      {rows.map(({ title, press }) => (
        <TouchableOpacity
          key={title}
          style={styles.row}
          onPress={() => {
            press()
            page.hideView(_viewNode)
          }}
        >
          <Text>{title}</Text>
        </TouchableOpacity>
      ))}
    </CenterOverlay>
  )
}

const styles = StyleSheet.create({
  box: { width: 140 },
  row: { height: 46, alignItems: 'center', justifyContent: 'center' },
})
