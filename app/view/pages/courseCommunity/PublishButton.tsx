import { StyleSheet, TouchableOpacity } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'

interface PublishButtonProps {
  /** True while required fields of the form are empty. */
  disabled: boolean
  /** If this returns a promise, the button is dimmed and ignores taps until the promise settles. */
  onPress(): unknown
}

/** Shown in the navigation bar of a form, e.g. for homework or a question. */
export function PublishButton({ disabled, onPress }: PublishButtonProps) {
  const [press, isWaiting] = useOneAtATime(onPress)
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ busy: isWaiting }}
      disabled={disabled}
      style={[styles.button, (disabled || isWaiting) && styles.pale]}
      onPress={press}
    >
      <Text style={styles.title}>发布</Text>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: {
    marginRight: 15,
    paddingVertical: 6,
    paddingHorizontal: 15,
    borderRadius: 15,
    backgroundColor: colors.accent,
  },
  pale: { opacity: 0.5 },
  title: { fontWeight: 'bold', color: '#fff' },
})
