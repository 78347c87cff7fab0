import { Pressable, StyleSheet } from 'react-native'
import { EducationCourseLiveTypeEnum } from '@/components/content/educationCodes'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'

interface AccessOption {
  liveType: EducationCourseLiveTypeEnum
  title: string
  icon: number
}

const { PUBLIC, ENCRYPTION, TOLL } = EducationCourseLiveTypeEnum

export const accessOptions: AccessOption[] = [
  { liveType: PUBLIC, title: '公开课程', icon: pictures.studentsIcon },
  { liveType: ENCRYPTION, title: '加密课程', icon: pictures.lockIcon },
  { liveType: TOLL, title: '收费课程', icon: pictures.paidLessonIcon },
]

interface LiveTypeTileProps {
  type: AccessOption
  isChosen: boolean
  onChoose(): void
}

/** A tile for choosing who can join a lesson: everybody, users with the password, or users who have paid. */
export const LiveTypeTile = ({ type: { title, icon }, isChosen, onChoose }: LiveTypeTileProps) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={isChosen}
    style={[styles.tile, isChosen && styles.chosen]}
    disabled={isChosen}
    onPress={onChoose}
  >
    <SignedImage source={icon} style={styles.icon} tintColor={isChosen ? '#fff' : common.color.blueColor} />
    <Text style={[styles.title, isChosen && styles.chosenTitle]}>{title}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    height: 110,
    borderRadius: 8,
    backgroundColor: common.color.backgroundColor,
  },
  chosen: { backgroundColor: common.color.blueColor },
  icon: { width: 36, height: 36 },
  title: { fontSize: 14, color: common.color.defaultFontColor },
  chosenTitle: { color: '#fff' },
})
