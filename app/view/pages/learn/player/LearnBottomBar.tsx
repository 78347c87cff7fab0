import { Pressable, StyleSheet, View } from 'react-native'
import { KeyboardSpacer, useIsKeyboardShown } from '@/components/ui/KeyboardSpacer'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface LearnBottomBarProps {
  /** Whether the user owns the course. */
  isApply: boolean
  /** Whether the buy button sells the whole series instead of a single course. */
  isSeries: boolean
  price?: number
  originPrice?: number
  onHomework(): void
  /** Called when the user wants to ask the tutor a question. */
  onGuider(): void
  onCourseware(): void
  onBuy(): void
}

export function LearnBottomBar(props: LearnBottomBarProps) {
  const { isApply, isSeries, price = 0, originPrice = 0, onHomework, onGuider, onCourseware, onBuy } = props
  if (useIsKeyboardShown()) return <KeyboardSpacer />
  return (
    <View style={styles.bar}>
      {isApply ? (
        <>
          <IconButton icon={pictures.homeworkIcon} title="交作业" onPress={onHomework} />
          <IconButton icon={pictures.tutorIcon} title="问导师" onPress={onGuider} />
          <IconButton icon={pictures.coursewareIcon} title="配方课件" onPress={onCourseware} />
        </>
      ) : (
        <Pressable style={styles.buy} onPress={onBuy}>
          <Text style={styles.price}>
            {originPrice > price && <Text style={styles.formerPrice}>￥{originPrice}</Text>}
            {originPrice > price && ' '}¥{price} 购买{isSeries ? '专栏' : '本课程'}
          </Text>
        </Pressable>
      )}
    </View>
  )
}

const IconButton = ({ icon, title, onPress }: { icon: number; title: string; onPress(): void }) => (
  <Pressable style={styles.button} onPress={onPress}>
    <SignedImage source={icon} style={styles.icon} />
    <Text style={styles.title}>{title}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: rpx(99),
    paddingBottom: common.bottomSpace,
    borderTopWidth: 1 / common.pixelRatio,
    borderTopColor: 'rgba(0,0,0,0.1)',
    backgroundColor: '#fff',
  },
  button: { flex: 1, alignItems: 'center' },
  icon: { width: rpx(54), height: rpx(54) },
  title: { fontSize: rpx(22), lineHeight: rpx(32), color: colors.black31 },
  buy: {
    width: rpx(694),
    height: rpx(80),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rpx(10),
    backgroundColor: colors.accent,
  },
  price: { fontSize: rpx(32), fontWeight: 'bold', color: '#fff' },
  formerPrice: { opacity: 0.6, textDecorationLine: 'line-through' },
})
