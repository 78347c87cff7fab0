import { Pressable, StyleSheet } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'

/**
 * Floating button that opens the form for a new post in a circle (posts about one topic) or a tribe (a group of users).
 */
export function NewPostButton({ title, onPress }: { title: string; onPress(): unknown }) {
  const [press] = useOneAtATime(onPress)
  return (
    <Pressable accessibilityRole="button" style={styles.button} onPress={press}>
      <SignedImage source={pictures.writeIcon} style={styles.icon} tintColor="#fff" />
      <Text style={styles.title}>{title}</Text>
    </Pressable>
  )
}

const BUTTON_HEIGHT = 40
const BUTTON_BOTTOM = 40

/**
 * Style for the content of a list behind a `NewPostButton`. It adds space at the end, so that the button doesn't cover
 * the last row.
 */
export const newPostButtonPaddingStyle = { paddingBottom: BUTTON_BOTTOM + BUTTON_HEIGHT }

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    bottom: BUTTON_BOTTOM + common.bottomSpace,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: 185,
    height: BUTTON_HEIGHT,
    borderRadius: BUTTON_HEIGHT / 2,
    backgroundColor: '#FA947E',
  },
  icon: { width: 20, height: 20 },
  title: { fontSize: 14, fontWeight: 'bold', color: '#fff' },
})
