import { Pressable, StyleSheet, View } from 'react-native'
import { MarkedSectionTitle } from '@/components/ui/MarkedSectionTitle'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { GuideBlockEntryList } from './guideTypes'
import { LearnerCount } from './LearnerCount'

export const LatestCourseBlock = ({ title, itemsData }: { title: string; itemsData: GuideBlockEntryList }) => (
  <View style={styles.block}>
    <MarkedSectionTitle title={title} />
    {itemsData.map((item) => {
      const degree = item.get('degreeTitle')
      return (
        <Pressable key={item.get('key')} onPress={() => page.go(item.get('link'))}>
          <ScaleImage image={item.get('image')} width={common.size.width - 26} scale={0.53} style={styles.cover}>
            <View style={styles.shade}>
              <Text numberOfLines={2} style={styles.title}>
                {item.get('title')}
              </Text>
              <View style={styles.row}>
                <Text style={styles.tag}>最新</Text>
                <Text numberOfLines={1} style={styles.course}>
                  {item.get('courseTitle')}
                </Text>
              </View>
              <LearnerCount buyNum={item.get('buyNum')} degreeTitle={degree && `${degree}/`} color="#fff" />
            </View>
          </ScaleImage>
        </Pressable>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  block: { paddingBottom: 13 },
  cover: { alignSelf: 'center', marginTop: 13, borderRadius: rpx(12) },
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 20,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  title: { fontSize: rpx(36), fontWeight: 'bold', textAlign: 'center', color: '#fff' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tag: { paddingHorizontal: 4, borderRadius: 2, fontSize: 10, lineHeight: 16, color: '#000', backgroundColor: '#fff' },
  course: { flexShrink: 1, fontSize: rpx(26), color: '#fff' },
})
