import { ActivityIndicator, StyleSheet, TouchableOpacity } from 'react-native'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'

interface FormButtonProps {
  title: string
  /** Whether the form is complete and can be submitted. */
  isActive?: boolean
  /** Whether the form is being submitted without this button, e.g. with the keyboard's "done" key. */
  isWaiting?: boolean
  /** If this returns a promise, the button is disabled and shows a spinner until the promise settles. */
  onPress(): unknown
}

export function FormButton({ title, isActive = true, isWaiting, onPress }: FormButtonProps) {
  const [press, isPressed] = useOneAtATime(onPress)
  const isBusy = isWaiting || isPressed
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={title}
      accessibilityState={{ busy: isBusy }}
      style={[styles.button, !isActive && styles.inactive]}
      disabled={!isActive || isBusy}
      onPress={press}
    >
      {isBusy ? <ActivityIndicator color="#fff" /> : <Text style={styles.title}>{title}</Text>}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: {
    height: rpx(88),
    marginTop: rpx(60),
    borderRadius: rpx(8),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.orangeB,
  },
  inactive: { opacity: 0.5 },
  title: { fontSize: rpx(32), color: '#fff' },
})
