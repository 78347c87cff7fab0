import type { List } from 'immutable'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { BannerItem } from './homeTypes'

interface IconGridProps {
  itemsData: List<Immutable<BannerItem>>
  /** Whether the user has done the daily check-in. If not, the icon that opens the check-in page has a badge. */
  isSign: boolean
  style?: StyleProp<ViewStyle>
}

export const IconGrid = ({ itemsData, isSign, style }: IconGridProps) => (
  <View style={[styles.grid, style]}>
    {itemsData.map((item, index) => {
      const link = item.get('link')
      return (
        <Pressable
          key={item.get('key')}
          style={[styles.item, (index + 1) % COLUMN_COUNT > 0 && styles.spaced]}
          onPress={link ? () => page.go(link) : undefined}
        >
          <ScaleImage image={item.get('image')} width={rpx(80)} scale={1} />
          {!isSign && link?.includes('sign') && (
            <SignedImage source={pictures.signMark} style={styles.mark} accessibilityLabel="今天还没有签到" />
          )}
          <Text numberOfLines={1} style={styles.title}>
            {item.get('title')}
          </Text>
        </Pressable>
      )
    })}
  </View>
)

const COLUMN_COUNT = 4

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: rpx(36), backgroundColor: '#fff' },
  item: { width: rpx(98), marginTop: rpx(24), alignItems: 'center' },
  spaced: { marginRight: rpx(95) },
  mark: { position: 'absolute', right: 0, top: rpx(-10), width: rpx(40), height: rpx(40) },
  title: { minWidth: rpx(160), marginTop: rpx(8), fontSize: rpx(24), textAlign: 'center', color: colors.black31 },
})
