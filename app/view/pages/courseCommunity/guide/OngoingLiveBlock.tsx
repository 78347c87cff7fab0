import { Pressable, StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { GuideBlockEntryList } from './guideTypes'
import { LearnerCount } from './LearnerCount'

const COVER_WIDTH = common.size.width - 26
const COVER_HEIGHT = 200

export const OngoingLiveBlock = ({ itemsData }: { itemsData: GuideBlockEntryList }) =>
  itemsData.map((item) => (
    <Pressable key={item.get('key')} style={styles.card} onPress={() => page.go(item.get('link'))}>
      <ScaleImage image={item.get('image')} width={COVER_WIDTH} scale={COVER_HEIGHT / COVER_WIDTH} style={styles.cover}>
        <View style={styles.badge}>
          <View style={styles.dot} />
          <Text style={styles.now}>进行中</Text>
        </View>
      </ScaleImage>
      <Text numberOfLines={1} style={styles.title}>
        {item.get('title')}
      </Text>
      <LearnerCount buyNum={item.get('buyNum')} degreeTitle={item.get('degreeTitle')} />
    </Pressable>
  ))

const styles = StyleSheet.create({
  card: { marginHorizontal: 13, paddingVertical: 13 },
  cover: { borderRadius: rpx(12) },
  badge: {
    position: 'absolute',
    left: 10,
    bottom: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: common.color.blueColor },
  now: { fontSize: 12, color: '#fff' },
  title: { marginTop: 10, marginBottom: 6, fontSize: rpx(32), fontWeight: 'bold', color: colors.black31 },
})
