/*
 * Draws a white symbol on a coloured disc, both looked up by the kind of message, and derives the
 * type of the kinds from that same table.
 */
import { StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'

/**
 * The keys define `MessageKind`. A key added here is also accepted by `MessageCenterRow` unless
 * excluded there, and then needs its own time, message and count fields.
 */
const ICON_STYLES = {
  comment: { icon: pictures.remindCommentIcon, color: '#79BAF9' },
  other: { icon: pictures.remindLikeIcon, color: '#F7866A' },
  reward: { icon: pictures.remindRewardIcon, color: '#FBB66C' },
  follow: { icon: pictures.remindFollowIcon, color: '#F78FB0' },
  question: { icon: pictures.remindQuestionIcon, color: '#8CCB7E' },
  letter: { icon: pictures.remindOfficalIcon, color: '#8F9BE8' },
  course: { icon: pictures.remindLessonIcon, color: '#F2A26B' },
  feedback: { icon: pictures.remindOpinionIcon, color: '#6CC5C0' },
  push: { icon: pictures.letterPushIcon, color: '#FBB66C' },
  activity: { icon: pictures.letterActivityIcon, color: '#F7866A' },
}
export type MessageKind = keyof typeof ICON_STYLES

/**
 * The white tint replaces the picture's own colour, so the disc's colour alone tells the kinds
 * apart.
 */
export const MessageIcon = ({ kind }: { kind: MessageKind }) => (
  <View style={[styles.disc, { backgroundColor: ICON_STYLES[kind].color }]}>
    <SignedImage source={ICON_STYLES[kind].icon} tintColor="#fff" style={styles.icon} />
  </View>
)

/**
 * The radius is half the side, 45 of 90, which makes the square a circle; change them together.
 */
const styles = StyleSheet.create({
  disc: { width: rpx(90), height: rpx(90), borderRadius: rpx(45), alignItems: 'center', justifyContent: 'center' },
  icon: { width: rpx(50), height: rpx(50) },
})
