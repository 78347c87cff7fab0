import { StyleSheet, View } from 'react-native'
import { TabBar, type TabBarItem } from '@/components/ui/TabBar'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'

interface GuideSegmentTabsProps {
  itemsData: readonly TabBarItem[]
  selectedIndex: number
  /** True while the rows are scrolled under the tabs. */
  showShadow: boolean
  onPress(index: number): void
}

/** The tab bar of the beginners' guide and of the baking encyclopedia. */
export const GuideSegmentTabs = ({ itemsData, selectedIndex, showShadow, onPress }: GuideSegmentTabsProps) => (
  <View style={[styles.strip, showShadow && styles.shadow]}>
    <TabBar
      itemsData={itemsData}
      selectedIndex={selectedIndex}
      onPress={onPress}
      lineWidth={rpx(120)}
      lineColor={colors.orangeB}
      textColor={colors.orangeB}
      textStyle={styles.title}
      selectedTextStyle={styles.selected}
    />
  </View>
)

const styles = StyleSheet.create({
  strip: { backgroundColor: '#fff' },
  shadow: {
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: colors.grayB,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.05)',
  },
  title: { fontSize: rpx(28) },
  selected: { fontWeight: 'bold' },
})
