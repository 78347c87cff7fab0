import type { ImageProps } from 'expo-image'
import { Pressable, StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface SignEntryTileProps {
  title: string
  detail: string
  source: ImageProps['source']
  /** If this isn't 0, the tile has a dot. The number itself isn't shown. */
  badge?: number
  onPress(): void
}

/** A tile on the check-in page that opens another page. */
export const SignEntryTile = ({ title, detail, source, badge, onPress }: SignEntryTileProps) => (
  <Pressable accessibilityRole="link" style={styles.tile} onPress={onPress}>
    <SignedImage source={source} style={styles.icon} />
    <View>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.detail}>{detail}</Text>
    </View>
    {Boolean(badge) && <View style={styles.dot} />}
  </Pressable>
)

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    padding: rpx(30),
    borderRadius: rpx(16),
    backgroundColor: '#fff',
  },
  icon: { width: rpx(64), height: rpx(64), marginRight: rpx(20), tintColor: colors.orangeA },
  title: { fontSize: rpx(30), fontWeight: 'bold', color: colors.black31 },
  detail: { marginTop: rpx(8), fontSize: rpx(24), color: '#999' },
  dot: {
    position: 'absolute',
    top: rpx(16),
    right: rpx(16),
    width: rpx(16),
    height: rpx(16),
    borderRadius: rpx(8),
    backgroundColor: colors.accent,
  },
})
