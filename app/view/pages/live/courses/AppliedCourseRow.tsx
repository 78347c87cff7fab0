import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { CourseRow } from './appliedCourses'

const MAX_THUMBNAILS = 4

/** A course that the user has enrolled in, with buttons for continuing it or handing in homework. */
export function AppliedCourseRow({ data }: ListCellProps<CourseRow>) {
  const isSeries = data.get('isSeries')
  const [link, otherLink] = [data.get('link'), data.get('otherLink')]
  const otherTitle = isSeries ? '课程目录' : data.get('tab') === 'normal' ? '去上课' : '交作业'
  return (
    <Pressable style={styles.row} disabled={!link} onPress={() => page.go(link)}>
      <Cover data={data} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.title}>
          {isSeries && <Text style={styles.tag}>专题 </Text>}
          {data.get('title')}
        </Text>
        <View style={styles.buttons}>
          {!isSeries && link ? (
            <TouchableOpacity style={styles.button} onPress={() => page.go(link)}>
              <Text style={styles.grey}>查看详情</Text>
            </TouchableOpacity>
          ) : null}
          {otherLink ? (
            <TouchableOpacity
              style={[styles.button, styles.accent, data.get('tab') === 'normal' && styles.filled]}
              onPress={() => page.go(otherLink)}
            >
              <Text style={data.get('tab') === 'normal' ? styles.white : styles.tag}>{otherTitle}</Text>
            </TouchableOpacity>
          ) : null}
        </View>
      </View>
    </Pressable>
  )
}

function Cover({ data }: { data: CourseRow }) {
  const thumbnails = data.get('images')?.filter(Boolean).take(MAX_THUMBNAILS)
  if (!data.get('isSeries') || !thumbnails?.size) {
    return <ScaleImage image={data.get('image')} width={rpx(260)} scale={200 / 260} style={styles.cover} />
  }
  return (
    <View style={styles.mosaic}>
      {thumbnails.map((image, index) => (
        <ScaleImage key={index} image={image} width={rpx(128)} scale={98 / 128} style={styles.thumbnail} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: rpx(24),
    marginHorizontal: rpx(36),
    paddingVertical: rpx(30),
    borderBottomWidth: rpx(2),
    borderColor: common.color.backgroundColor,
  },
  cover: { borderRadius: rpx(4) },
  mosaic: { flexDirection: 'row', flexWrap: 'wrap', gap: rpx(4), width: rpx(260), height: rpx(200) },
  thumbnail: { backgroundColor: common.color.backgroundColor },
  words: { flex: 1, justifyContent: 'space-between' },
  title: { fontSize: rpx(34), lineHeight: rpx(48), color: colors.black31 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: rpx(24) },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: rpx(168),
    height: rpx(60),
    borderWidth: 1,
    borderColor: '#B6B6B6',
    borderRadius: rpx(10),
  },
  accent: { borderColor: colors.accent },
  filled: { backgroundColor: colors.accent },
  grey: { fontSize: rpx(28), color: '#999' },
  white: { fontSize: rpx(28), color: '#fff' },
  tag: { fontSize: rpx(28), color: colors.accent },
})
