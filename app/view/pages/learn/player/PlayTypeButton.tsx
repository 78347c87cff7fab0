import { Pressable, StyleSheet } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { playTypeNames } from './savedState'
import { TextActionSheet } from './TextActionSheet'

interface PlayTypeButtonProps {
  playType: number
  onChange(playType: number): void
}

/**
 * Shows what happens when the video of a step ends (play the next step, stop or repeat), and lets the user change it.
 */
export const PlayTypeButton = ({ playType, onChange }: PlayTypeButtonProps) => (
  <Pressable
    style={styles.button}
    onPress={() => page.showView(<TextActionSheet items={playTypeNames} onItem={onChange} />)}
  >
    <SignedImage source={pictures.loopIcon} style={styles.icon} />
    <Text style={styles.title}>{playTypeNames[playType]}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: rpx(10),
    paddingTop: rpx(30),
    paddingHorizontal: rpx(36),
  },
  icon: { width: rpx(36), height: rpx(36) },
  title: { fontSize: rpx(28), color: colors.black31 },
})
