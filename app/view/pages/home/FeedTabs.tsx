import type { List } from 'immutable'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import type { Immutable } from '@/core/util/immutable'
import type { FeedTab } from './homeTypes'
import { ScrollTabStrip } from './stub/ScrollTabStrip'

interface FeedTabsProps {
  tabs: List<Immutable<FeedTab>>
  selectedIndex: number
  /** The strip lies over the feed. */
  isStuck: boolean
  onSelect(index: number): void
}

/** The tabs of the feed, with the way to all categories beside them. */
export const FeedTabs = ({ tabs, selectedIndex, isStuck, onSelect }: FeedTabsProps) => (
  <View style={styles.row}>
    <View style={styles.tabs}>
      <ScrollTabStrip
        itemsData={tabs}
        selectedIndex={selectedIndex}
        showShadow={isStuck}
        onPress={onSelect}
        gradientStyle={{ right: 0 }}
      />
    </View>
    <TouchableOpacity
      style={[styles.classify, isStuck && styles.bordered]}
      onPress={() => page.go('classify')}
      accessibilityLabel="分类"
    >
      <SignedImage source={pictures.classifyIcon} style={styles.icon} />
    </TouchableOpacity>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: '#fff' },
  tabs: { width: rpx(654) },
  classify: {
    width: rpx(96),
    height: rpx(88),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: 'transparent',
    backgroundColor: '#fff',
  },
  bordered: { borderBottomColor: colors.grayB },
  icon: { width: rpx(36), height: rpx(36) },
})
