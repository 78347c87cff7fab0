import type { List } from 'immutable'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { ScrollTabStrip } from '@/components/ui/ScrollTabStrip'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import type { Immutable } from '@/core/util/immutable'
import type { FeedTab } from '@/view/shared/TabbedFeed'

interface FeedTabsProps {
  tabs: List<Immutable<FeedTab>>
  selectedIndex: number
  /** Whether the tabs are stuck to the top of the screen, with the feed scrolling below them. Adds a shadow. */
  isStuck: boolean
  onSelect(index: number): void
}

export const FeedTabs = ({ tabs, selectedIndex, isStuck, onSelect }: FeedTabsProps) => (
  <View style={[styles.row, isStuck && styles.shadow]}>
    <View style={styles.tabs}>
      <ScrollTabStrip itemsData={tabs} selectedIndex={selectedIndex} onPress={onSelect} gradientStyle={{ right: 0 }} />
    </View>
    <TouchableOpacity style={styles.classify} onPress={() => page.go('classify')} accessibilityLabel="分类">
      <SignedImage source={pictures.classifyIcon} style={styles.icon} />
    </TouchableOpacity>
  </View>
)

export const FEED_TABS_HEIGHT = rpx(88)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: '#fff' },
  shadow: { boxShadow: '0 2px 4px rgba(0, 0, 0, 0.05)' },
  tabs: { width: rpx(654) },
  classify: { width: rpx(96), height: FEED_TABS_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  icon: { width: rpx(36), height: rpx(36) },
})
