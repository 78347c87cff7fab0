import { StyleSheet } from 'react-native'
import { EducationCourseLiveTypeEnum, EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { LiveLesson } from '@/view/shared/liveLesson'

export const toYuan = (price = 0) => `￥${price.toFixed(2)}`

/** A series costs nothing when it has no price, a lesson when its teacher has opened it to everybody. */
function isFree(lesson: Immutable<LiveLesson>) {
  if (lesson.get('type') === EducationCourseTypeEnum.SERIES) return !lesson.get('price')
  return lesson.get('liveType') === EducationCourseLiveTypeEnum.PUBLIC
}

/** What a lesson or a series costs. A lock stands for a password. */
export function LessonFee({ lesson }: { lesson: Immutable<LiveLesson> }) {
  const isSingle = lesson.get('type') !== EducationCourseTypeEnum.SERIES
  if (isFree(lesson)) return <Text style={[styles.text, styles.free]}>免费</Text>
  if (isSingle && lesson.get('liveType') === EducationCourseLiveTypeEnum.ENCRYPTION) {
    return <SignedImage source={pictures.lockIcon} style={styles.icon} accessibilityLabel="密码课程" />
  }
  return <Text style={styles.text}>{toYuan(lesson.get('price'))}</Text>
}

const styles = StyleSheet.create({
  text: { fontSize: 16, fontWeight: 'bold', color: common.color.themeColor },
  free: { color: '#5AB55E' },
  icon: { width: 18, height: 18 },
})
