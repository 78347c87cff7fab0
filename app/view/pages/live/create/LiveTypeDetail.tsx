import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { EducationCourseLiveTypeEnum } from '@/components/content/educationCodes'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { FormInput } from '../FormInput'
import { PASSWORD_HINT, removeInvalidCharacters } from '../PasswordPopup'
import { PriceInput } from '../PriceInput'
import type { LiveLessonDraft } from './lessonDraft'

interface LiveTypeDetailProps {
  lesson: LiveLessonDraft
  onChange(changes: Partial<LiveLessonDraft>): void
}

/** The password field of a protected lesson, the price field of a paid one, or a hint that a lesson is public. */
export function LiveTypeDetail({ lesson, onChange }: LiveTypeDetailProps) {
  const [code, setCode] = useState(lesson.code)
  const changeCode = (text: string) => {
    setCode(removeInvalidCharacters(text))
    onChange({ code: removeInvalidCharacters(text) })
  }

  if (lesson.liveType === EducationCourseLiveTypeEnum.ENCRYPTION) {
    return (
      <>
        <Text style={styles.text}>设置一个固定密码</Text>
        <FormInput placeholder={PASSWORD_HINT} autoCapitalize="none" value={code} onChangeText={changeCode} />
      </>
    )
  }
  if (lesson.liveType === EducationCourseLiveTypeEnum.TOLL) {
    return (
      <>
        <Text style={styles.text}>设置课程费用</Text>
        <PriceInput
          placeholder="最小金额1元"
          unit="元"
          defaultValue={lesson.price}
          onChangeText={(price) => onChange({ price })}
        />
      </>
    )
  }
  return <Text style={styles.text}>任何人都可以进入，适合公开的课程分享</Text>
}

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 20, color: common.color.grayFontColor },
})
