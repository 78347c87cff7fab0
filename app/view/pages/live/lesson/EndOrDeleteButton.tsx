import { StyleSheet, TouchableOpacity } from 'react-native'
import { EducationCourseStateEnum } from '@/components/content/educationCodes'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { LiveLesson } from '@/view/shared/liveLesson'

interface EndOrDeleteButtonProps {
  lesson: Immutable<LiveLesson>
  onEnd(): void
  onDelete(): void
}

export function EndOrDeleteButton({ lesson, onEnd, onDelete }: EndOrDeleteButtonProps) {
  const isLive = lesson.get('state') === EducationCourseStateEnum.LIVEING
  return (
    <TouchableOpacity accessibilityRole="button" style={styles.button} onPress={isLive ? onEnd : onDelete}>
      <SignedImage
        source={isLive ? pictures.endLessonIcon : pictures.trashIcon}
        style={styles.icon}
        tintColor={FOREGROUND_COLOR}
      />
      <Text style={styles.title}>{isLive ? '结束课程' : '删除课程'}</Text>
    </TouchableOpacity>
  )
}

const FOREGROUND_COLOR = common.color.deepThemeColor

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: 6,
    height: 40,
    marginBottom: 20,
    paddingHorizontal: 24,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: FOREGROUND_COLOR,
  },
  icon: { width: 18, height: 18 },
  title: { fontSize: 15, color: FOREGROUND_COLOR },
})
