import { StyleSheet, TouchableOpacity } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

interface PublishButtonProps {
  /** There is nothing to publish yet. */
  disabled: boolean
  onPress(): void
}

/** Stands at the end of a form's navigation bar. */
export const PublishButton = ({ disabled, onPress }: PublishButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    disabled={disabled}
    style={[styles.button, disabled && styles.pale]}
    onPress={onPress}
  >
    <Text style={styles.title}>发布</Text>
  </TouchableOpacity>
)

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
