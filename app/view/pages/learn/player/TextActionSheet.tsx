import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { useOverlaySlide } from '@/core/dialog/useSlide'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface TextActionSheetProps extends OverlayProps {
  items: readonly string[]
  onItem(index: number): void
}

const SLIDE_OPTIONS = { from: common.size.height / 2, duration: 200 }

export function TextActionSheet({ items, onItem, _viewNode }: TextActionSheetProps) {
  const { style, close } = useOverlaySlide(_viewNode, SLIDE_OPTIONS)
  return (
    <View style={styles.layer}>
      <Pressable accessibilityLabel="关闭" style={styles.outside} onPress={() => close()} />
      <Animated.View style={[styles.sheet, style]}>
        {items.map((text, index) => (
          <Pressable key={text} style={styles.row} onPress={() => close(() => onItem(index))}>
            {index > 0 && <View style={styles.rule} />}
            <Text style={styles.text}>{text}</Text>
          </Pressable>
        ))}
        <View style={styles.band} />
        <Pressable style={styles.row} onPress={() => close()}>
          <Text style={styles.text}>取消</Text>
        </Pressable>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.5)' },
  outside: { flex: 1 },
  sheet: { paddingBottom: common.bottomSpace, backgroundColor: '#fff' },
  row: { height: rpx(100), alignItems: 'center', justifyContent: 'center' },
  rule: { position: 'absolute', top: 0, left: rpx(36), right: rpx(36), height: 1, backgroundColor: '#DBDBDB' },
  band: { height: rpx(16), backgroundColor: common.color.backgroundColor },
  text: { fontSize: rpx(32), color: colors.black31 },
})
