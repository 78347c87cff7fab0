import { StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface LearnerCountProps {
  buyNum?: number
  /** Difficulty of the course, shown before the number. */
  degreeTitle?: string
  color?: string
}

export const LearnerCount = ({ buyNum, degreeTitle, color = common.color.lightgrayFontColor }: LearnerCountProps) => (
  <View style={styles.row}>
    {degreeTitle ? <Text style={[styles.degree, { color }]}>{degreeTitle}</Text> : null}
    <SignedImage source={pictures.learnersIcon} tintColor={color} style={styles.icon} />
    <Text style={[styles.text, { color }]}>{buyNum ?? 0}人报名</Text>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  degree: { marginRight: 15, fontSize: rpx(24) },
  icon: { width: rpx(28), height: rpx(28), marginRight: rpx(6) },
  text: { fontSize: rpx(24) },
})
