import { Pressable, StyleSheet, View } from 'react-native'
import { EducationCourseLiveTypeEnum, EducationCourseStateEnum } from '@/components/content/educationCodes'
import { getLiveLessonLink } from '@/components/content/getCourseLink'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { LiveLessonCard } from '@/view/shared/liveLesson'

const stateLabels: Record<number, string> = {
  [EducationCourseStateEnum.LIVE_BEFORE]: '即将开始',
  [EducationCourseStateEnum.LIVEING]: '正在进行',
}

const accessIcons: Record<number, number> = {
  [EducationCourseLiveTypeEnum.ENCRYPTION]: pictures.lockIcon,
  [EducationCourseLiveTypeEnum.TOLL]: pictures.paidLessonIcon,
}

export function LiveLessonCell({ data: lesson }: { data: Immutable<LiveLessonCard> }) {
  const state = stateLabels[lesson.get('state')]
  const accessIcon = accessIcons[lesson.get('liveType')]
  const day = lesson.get('beginTime')?.slice('yyyy-'.length, 'yyyy-MM-dd'.length) ?? ''
  return (
    <Pressable
      style={styles.card}
      onPress={() => page.go(getLiveLessonLink({ educationCourseId: lesson.get('educationCourseId') }))}
    >
      <ScaleImage image={lesson.get('image')} width={CARD_WIDTH} scale={200 / 328} style={styles.cover}>
        {state && <Text style={[styles.badge, styles.state]}>{state}</Text>}
        {accessIcon && (
          <View style={[styles.badge, styles.lock]}>
            <SignedImage source={accessIcon} style={styles.icon} tintColor="#fff" />
          </View>
        )}
      </ScaleImage>
      <Text numberOfLines={1} style={styles.title}>
        {lesson.get('title')}
      </Text>
      <Text numberOfLines={1} style={styles.detail}>
        {lesson.get('degreeTitle') ?? ''} / {day}
      </Text>
      <View style={styles.students}>
        <SignedImage source={pictures.studentsIcon} style={styles.icon} tintColor="#999" />
        <Text style={styles.detail}>{lesson.get('buyNum')}人报名</Text>
      </View>
    </Pressable>
  )
}

const CARD_WIDTH = rpx(328)

const styles = StyleSheet.create({
  card: { width: CARD_WIDTH },
  cover: { borderRadius: rpx(12) },
  badge: { position: 'absolute', top: 0, height: rpx(40), paddingHorizontal: rpx(12), backgroundColor: '#0006' },
  state: { left: 0, borderBottomRightRadius: rpx(12), fontSize: rpx(22), lineHeight: rpx(40), color: '#fff' },
  lock: { right: 0, borderBottomLeftRadius: rpx(12), justifyContent: 'center' },
  icon: { width: rpx(30), height: rpx(30) },
  title: { marginTop: rpx(14), fontSize: rpx(28), lineHeight: rpx(40), fontWeight: 'bold', color: colors.black31 },
  detail: { fontSize: rpx(24), lineHeight: rpx(36), color: '#999' },
  students: { flexDirection: 'row', alignItems: 'center', gap: rpx(6) },
})
