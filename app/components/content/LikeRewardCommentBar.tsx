import { useState } from 'react'
import {
  Animated,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { supportsNativeDriver } from '@/platform/nativeDriver'

interface ButtonStyles {
  imageStyle?: StyleProp<ImageStyle>
  textStyle?: StyleProp<TextStyle>
}

interface LikeRewardBarProps extends ButtonStyles {
  likeNum?: number
  rewardNum?: number
  isLike?: boolean
  hasRewarded?: boolean
  likeOnPress?(): void
  rewardOnPress?(): void
  style?: StyleProp<ViewStyle>
  likeStyle?: StyleProp<ViewStyle>
  rewardStyle?: StyleProp<ViewStyle>
}

export interface LikeRewardCommentBarProps extends LikeRewardBarProps {
  commentNum?: number
  commentOnpress?(): void
  commentStyle?: StyleProp<ViewStyle>
}

/**
 * A bar with three buttons below a piece of content: like, reward ("打赏", a virtual tip for the author) and comment.
 * Each button shows its count.
 */
export const LikeRewardCommentBar = ({
  commentNum,
  commentOnpress,
  commentStyle,
  ...props
}: LikeRewardCommentBarProps) => (
  <View style={[styles.bar, props.style]}>
    <LikeRewardButtons {...props} />
    <Button
      icon={images.new.comment}
      name="评论"
      count={commentNum}
      onPress={commentOnpress}
      style={commentStyle}
      imageStyle={props.imageStyle}
      textStyle={props.textStyle}
    />
  </View>
)

export const LikeRewardBar = (props: LikeRewardBarProps) => (
  <View style={[styles.bar, props.style]}>
    <LikeRewardButtons {...props} />
    <View style={styles.divider} />
  </View>
)

function LikeRewardButtons({ imageStyle, textStyle, ...props }: LikeRewardBarProps) {
  const sharedStyles = { imageStyle, textStyle }
  return (
    <>
      <Button
        icon={props.isLike ? images.new.likeActive : images.new.like}
        name="点赞"
        count={props.likeNum}
        isDone={props.isLike}
        shakes
        onPress={props.likeOnPress}
        style={props.likeStyle}
        {...sharedStyles}
      />
      <Button
        icon={props.hasRewarded ? images.new.rewardActive : images.new.reward}
        name="打赏"
        count={props.rewardNum}
        isDone={props.hasRewarded}
        shakes
        onPress={props.rewardOnPress}
        style={props.rewardStyle}
        {...sharedStyles}
      />
    </>
  )
}

interface ButtonProps extends ButtonStyles {
  icon: number
  /** Name of the action, shown instead of the count if the count is 0. */
  name: string
  count?: number
  isDone?: boolean
  shakes?: boolean
  onPress?(): void
  style?: StyleProp<ViewStyle>
}

function Button({ icon, name, count, isDone, shakes, onPress, style, imageStyle, textStyle }: ButtonProps) {
  const [angle] = useState(() => new Animated.Value(0))
  const rotate = angle.interpolate({ inputRange: [-1, 1], outputRange: ['-18deg', '18deg'] })
  const press = () => {
    onPress?.()
    if (shakes) startShakeAnimation(angle)
  }
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={count ? `${name} ${count}` : name}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      onPress={press}
    >
      <View style={[styles.content, style]}>
        <Animated.View style={{ transform: [{ rotate }] }}>
          <SignedImage source={icon} style={[styles.icon, imageStyle]} />
        </Animated.View>
        <Text style={[styles.text, isDone && styles.done, textStyle]}>{count || name}</Text>
      </View>
    </Pressable>
  )
}

const startShakeAnimation = (angle: Animated.Value) =>
  Animated.sequence(
    [1, -1, 1, -1, 0].map((toValue) =>
      Animated.timing(angle, { toValue, duration: 70, useNativeDriver: supportsNativeDriver }),
    ),
  ).start()

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: rpx(80),
    borderTopWidth: 1 / common.pixelRatio,
    borderTopColor: '#F5F7F9',
    backgroundColor: '#fff',
  },
  divider: {
    position: 'absolute',
    left: '50%',
    top: rpx(9),
    width: rpx(2),
    height: rpx(62),
    backgroundColor: '#F5F7F9',
  },
  button: { flex: 1, justifyContent: 'center' },
  pressed: { backgroundColor: '#f1f1f1' },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { width: rpx(38), height: rpx(38) },
  text: { marginLeft: rpx(10), fontSize: rpx(22), color: '#686868' },
  done: { color: colors.orangeA },
})
