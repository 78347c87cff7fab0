import { Pressable, StyleSheet } from 'react-native'
import { CenterOverlay } from '@/components/ui/CenterOverlay'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface PopupMenuProps extends OverlayProps {
  rows: readonly { title: string; icon?: number; isChosen?: boolean; onPress(): void }[]
}

export const PopupMenu = ({ rows, _viewNode }: PopupMenuProps) => (
  <CenterOverlay style={styles.card} _viewNode={_viewNode}>
    {rows.map(({ title, icon, isChosen, onPress }, index) => (
      <Pressable
        key={title}
        style={[styles.row, index > 0 && styles.ruled]}
        onPress={() => {
          overlays.hideView(_viewNode)
          onPress()
        }}
      >
        {icon && <SignedImage source={icon} style={styles.icon} />}
        <Text style={[styles.title, isChosen && styles.chosen]}>{title}</Text>
      </Pressable>
    ))}
  </CenterOverlay>
)

const styles = StyleSheet.create({
  card: { width: rpx(630), borderRadius: rpx(40) },
  row: { flexDirection: 'row', height: rpx(110), alignItems: 'center', justifyContent: 'center', gap: rpx(20) },
  ruled: { borderTopWidth: 1 / common.pixelRatio, borderTopColor: colors.grayB },
  icon: { width: rpx(48), height: rpx(48) },
  title: { fontSize: rpx(32), color: colors.black31 },
  chosen: { color: colors.orangeB },
})
