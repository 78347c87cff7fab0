import { Pressable, StyleSheet, View } from 'react-native'
import { EducationCourseStateEnum } from '@/components/content/educationCodes'
import { getLiveLessonLink } from '@/components/content/getCourseLink'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { LiveLessonCard } from '@/view/shared/liveLesson'

const { LIVE_BEFORE, LIVEING } = EducationCourseStateEnum
const stateLabels: Record<number, string> = { [LIVE_BEFORE]: '即将开始', [LIVEING]: '进行中' }

export function NextLesson({ lesson }: { lesson?: Immutable<LiveLessonCard> }) {
  if (!lesson?.get('image')) return <Text style={styles.grey}>还未有即将开始的课程，赶紧去报名吧～</Text>
  const state = lesson.get('state')
  const beginTime = lesson.get('beginTime')?.slice('yyyy-'.length, 'yyyy-MM-dd hh:mm'.length)
  return (
    <Pressable
      style={styles.card}
      onPress={() => page.go(getLiveLessonLink({ educationCourseId: lesson.get('educationCourseId') }))}
    >
      <ScaleImage image={lesson.get('image')} width={55} scale={1} style={styles.cover} />
      <View style={styles.words}>
        <Text numberOfLines={1}>{lesson.get('title')}</Text>
        <Text numberOfLines={1} style={styles.grey}>
          {lesson.get('degreeTitle')} / {beginTime}
        </Text>
      </View>
      {stateLabels[state] && (
        <Text style={[styles.badge, state === LIVE_BEFORE && styles.blue]}>{stateLabels[state]}</Text>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: common.color.backgroundColor,
  },
  cover: { borderRadius: 4 },
  words: { flex: 1, gap: 6 },
  grey: { fontSize: 12, color: '#999' },
  badge: {
    width: 58,
    borderRadius: 4,
    fontSize: 12,
    lineHeight: 25,
    color: '#fff',
    textAlign: 'center',
    backgroundColor: common.color.themeColor,
    overflow: 'hidden',
  },
  blue: { backgroundColor: common.color.blueColor },
})
