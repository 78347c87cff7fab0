import { Pressable, StyleSheet, View } from 'react-native'
import { SegmentedControl } from '@/components/ui/SegmentedControl'
import { ScaleImage } from '@/core/image/ScaleImage'
import { settings } from '@/core/settings'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { leaderboards } from './leaderboards'

const encodedBannerTexts = ['烘焙达人榜', '认真做的每一炉都算数'].map(encodeURIComponent).join('.')
const BANNER_URL = `${settings.imageUrl}/banner.${encodedBannerTexts}.trophy.sparkles.star?678X220`

interface RankHeaderProps {
  boardIndex: number
  period: number
  selectBoard(index: number): void
  selectPeriod(index: number): void
}

/** The top of the leaderboard page: a banner, tabs to select a leaderboard, and a switch between month and all time. */
export function RankHeader({ boardIndex, period, selectBoard, selectPeriod }: RankHeaderProps) {
  const { rankingTypes, tip } = leaderboards[boardIndex]
  return (
    <>
      <ScaleImage image={BANNER_URL} width={rpx(678)} style={styles.banner} />
      <View style={styles.tabs}>
        {leaderboards.map(({ name }, index) => (
          <Pressable
            key={name}
            accessibilityRole="tab"
            aria-selected={index === boardIndex}
            style={[styles.tab, index === boardIndex && styles.selectedTab]}
            onPress={() => selectBoard(index)}
          >
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          </Pressable>
        ))}
      </View>
      <View style={styles.top}>
        {rankingTypes.length > 1 && (
          <SegmentedControl titles={['月榜', '总榜']} selectedIndex={period} onChange={selectPeriod} />
        )}
        {tip && <Text style={styles.tip}>{tip}</Text>}
      </View>
    </>
  )
}

const CORNER_RADIUS = rpx(20)

const styles = StyleSheet.create({
  banner: { alignSelf: 'center', borderRadius: rpx(12) },
  tabs: {
    flexDirection: 'row',
    height: rpx(77),
    marginTop: rpx(30),
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: rpx(12),
  },
  tab: {
    width: rpx(136),
    height: rpx(66),
    borderTopLeftRadius: rpx(12),
    borderTopRightRadius: rpx(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFBA5A',
  },
  selectedTab: { height: rpx(77), backgroundColor: '#FF9606' },
  name: { fontSize: rpx(26), fontWeight: 'bold', color: '#fff' },
  top: {
    minHeight: CORNER_RADIUS,
    paddingTop: rpx(30),
    borderTopLeftRadius: CORNER_RADIUS,
    borderTopRightRadius: CORNER_RADIUS,
    alignItems: 'center',
    gap: rpx(16),
    backgroundColor: '#fff',
  },
  tip: { fontSize: rpx(22), lineHeight: rpx(32), color: '#999' },
})
