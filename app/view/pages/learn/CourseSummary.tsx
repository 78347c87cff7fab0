import { StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { ImmutableRecord } from '@/core/util/immutable'

interface CourseSummaryProps {
  course: Pick<ImmutableRecord<{ image: string; title: string; clientName: string }>, 'get'>
}

export const CourseSummary = ({ course }: CourseSummaryProps) => (
  <View style={styles.row}>
    <ScaleImage image={course.get('image')} width={rpx(240)} scale={0.67} style={styles.cover} />
    <View style={styles.words}>
      <Text numberOfLines={2} style={styles.title}>
        {course.get('title')}
      </Text>
      <Text numberOfLines={1} style={styles.teacher}>
        讲师：{course.get('clientName')}
      </Text>
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: rpx(15), paddingHorizontal: rpx(30) },
  cover: { borderRadius: rpx(8) },
  words: { flex: 1, marginLeft: rpx(30), justifyContent: 'space-between' },
  title: { fontSize: rpx(32), lineHeight: rpx(46), fontWeight: 'bold', color: colors.black31 },
  teacher: { fontSize: rpx(26), lineHeight: rpx(36), color: '#999' },
})
