import { StyleSheet } from 'react-native'
import { EducationCourseLiveTypeEnum, EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { getLessonPrice, type LiveLesson } from '@/view/shared/liveLesson'

export const formatYuan = (price = 0) => `￥${price.toFixed(2)}`

export function LessonFee({ lesson }: { lesson: Immutable<LiveLesson> }) {
  const isSingle = lesson.get('type') !== EducationCourseTypeEnum.SERIES
  if (isSingle && lesson.get('liveType') === EducationCourseLiveTypeEnum.ENCRYPTION) {
    return <SignedImage source={pictures.lockIcon} style={styles.icon} accessibilityLabel="密码课程" />
  }
  if (!getLessonPrice(lesson)) return <Text style={[styles.text, styles.free]}>免费</Text>
  return <Text style={styles.text}>{formatYuan(lesson.get('price'))}</Text>
}

const styles = StyleSheet.create({
  text: { fontSize: 16, fontWeight: 'bold', color: common.color.themeColor },
  free: { color: '#5AB55E' },
  icon: { width: 18, height: 18 },
})
