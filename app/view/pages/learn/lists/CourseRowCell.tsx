import { Pressable, StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { CourseListRow } from '@/view/shared/courseRow'

export const CourseRowCell = ({ data: course }: ListCellProps<CourseListRow>) => (
  <Pressable style={styles.row} onPress={() => page.go(course.get('link'))}>
    <ScaleImage image={course.get('image')} width={rpx(240)} scale={0.67} style={styles.cover} />
    <View style={styles.words}>
      <Text numberOfLines={2} style={styles.title}>
        {course.get('title')}
      </Text>
      <Text numberOfLines={1} style={styles.teacher}>
        讲师：{course.get('clientName')}
      </Text>
    </View>
  </Pressable>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: rpx(15), paddingHorizontal: rpx(30), backgroundColor: '#fff' },
  cover: { borderRadius: rpx(8) },
  words: { flex: 1, marginLeft: rpx(30) },
  title: { height: rpx(100), fontSize: rpx(32), lineHeight: rpx(46), fontWeight: 'bold', color: colors.black31 },
  teacher: { fontSize: rpx(24), lineHeight: rpx(34), color: '#999' },
})
