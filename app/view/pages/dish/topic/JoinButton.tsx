import { Pressable, StyleSheet } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'

/** Floats over the posts of a topic and leads to a new one. */
export function JoinButton({ title, onPress }: { title: string; onPress(): unknown }) {
  const [press] = useOneAtATime(onPress)
  return (
    <Pressable accessibilityRole="button" style={styles.button} onPress={press}>
      <SignedImage source={pictures.writeIcon} style={styles.icon} tintColor="#fff" />
      <Text style={styles.title}>{title}</Text>
    </Pressable>
  )
}

const HEIGHT = 40
const BOTTOM = 40

/** For the content of the list below: its last row ends above the button. */
export const joinSpace = { paddingBottom: BOTTOM + HEIGHT }

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    bottom: BOTTOM + common.bottomSpace,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: 185,
    height: HEIGHT,
    borderRadius: HEIGHT / 2,
    backgroundColor: '#FA947E',
  },
  icon: { width: 20, height: 20 },
  title: { fontSize: 14, fontWeight: 'bold', color: '#fff' },
})
