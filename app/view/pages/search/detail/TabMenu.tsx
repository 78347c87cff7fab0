import { Image } from 'expo-image'
import { Pressable, StyleSheet, View } from 'react-native'
import { DimOverlay } from '@/components/ui/DimOverlay'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

/** Titles of the tabs on the search results page: recipes, questions, and recipes by authors whose name matches. */
export const TAB_TITLES = ['食谱', '问答', 'Tovli']

interface TabMenuProps extends OverlayProps {
  index: number
  onSelect(index: number): void
}

/** A menu for selecting a tab of the search results. It opens below the button at the right of the navigation bar. */
export const TabMenu = ({ index, onSelect, _viewNode }: TabMenuProps) => (
  <DimOverlay _viewNode={_viewNode} style={styles.layer}>
    <View style={styles.panel}>
      {TAB_TITLES.map((tab, i) => (
        <Pressable
          key={tab}
          accessibilityRole="tab"
          aria-selected={i === index}
          style={[styles.row, i > 0 && styles.ruled]}
          onPress={() => {
            page.hideView(_viewNode)
            onSelect(i)
          }}
        >
          <View style={[styles.mark, i === index && styles.selected]}>
            {i === index && <Image source={pictures.selectIcon} style={styles.icon} tintColor="#fff" />}
          </View>
          <Text style={styles.text}>{tab}</Text>
        </Pressable>
      ))}
    </View>
  </DimOverlay>
)

const NAV_BAR_HEIGHT = 44

const styles = StyleSheet.create({
  layer: { backgroundColor: 'transparent' },
  panel: {
    position: 'absolute',
    top: common.topBarHeight + NAV_BAR_HEIGHT,
    right: rpx(20),
    paddingHorizontal: rpx(24),
    borderRadius: rpx(12),
    backgroundColor: '#fff',
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.15)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: rpx(16), height: rpx(88), paddingRight: rpx(16) },
  ruled: { borderTopWidth: 1 / common.pixelRatio, borderColor: colors.grayB },
  mark: { width: rpx(32), height: rpx(32), borderRadius: rpx(16), alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: colors.orangeA },
  icon: { width: rpx(24), height: rpx(24) },
  text: { fontSize: rpx(30), color: colors.black31 },
})
