import type { List } from 'immutable'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import type { Immutable } from '@/core/util/immutable'
import type { LinkedPicture } from '../recipeTypes'

interface AdImageListProps {
  itemsData: List<Immutable<LinkedPicture & { key: RowKey }>>
  style?: StyleProp<ViewStyle>
}

export const AdImageList = ({ itemsData, style }: AdImageListProps) => (
  <View style={[styles.list, style]}>
    {itemsData.map((item) => (
      <Pressable key={item.get('key')} accessibilityLabel="广告" onPress={() => page.go(item.get('link'))}>
        <ScaleImage image={item.get('image')} width={common.size.width - 20} style={styles.picture} />
      </Pressable>
    ))}
  </View>
)

const styles = StyleSheet.create({
  list: { alignItems: 'center', gap: 10 },
  picture: { borderRadius: rpx(8), ...common.shadowStyle },
})
