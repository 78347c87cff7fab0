import { ActivityIndicator, StyleSheet, TouchableOpacity } from 'react-native'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'

interface FormButtonProps {
  title: string
  /** Whether the form can be sent: all that it needs is there. */
  isActive?: boolean
  /** The form is being sent by other means, such as the keyboard. */
  isWaiting?: boolean
  /** The button shows that it waits until the promise settles. */
  onPress(): unknown
}

/** Sends a form. */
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
