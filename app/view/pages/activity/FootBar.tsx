import { ScrollView, StyleSheet, TouchableOpacity } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'

export interface FootButtonConfig {
  title: string
  /** Label for screen readers, if the title doesn't describe the button (e.g. if it's just a number). */
  label?: string
  icon?: number
  /** If this returns a promise, the button is disabled and dimmed until the promise settles. */
  onPress?(): unknown
  color?: string
  background?: string
}

/** Long titles wrap, and the bar scrolls if it gets too high. */
export const FootBar = ({ buttons }: { buttons: FootButtonConfig[] }) => (
  <ScrollView style={styles.bar} contentContainerStyle={styles.buttons}>
    {buttons.map((button) => (
      <Button key={button.label ?? button.title} {...button} />
    ))}
  </ScrollView>
)

function Button({ title, label, icon, onPress, color = colors.black31, background }: FootButtonConfig) {
  const [press, isPressed] = useOneAtATime(() => onPress?.())
  return (
    <TouchableOpacity
      accessibilityLabel={label}
      disabled={!onPress || isPressed}
      style={[styles.button, { backgroundColor: background }, isPressed && styles.waiting]}
      onPress={press}
    >
      {icon && <SignedImage source={icon} tintColor={color} style={styles.icon} />}
      <Text style={[styles.title, { color }]}>{title}</Text>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexGrow: 0,
    flexShrink: 0,
    maxHeight: 80 + common.bottomSpace,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#ddd',
    backgroundColor: '#fff',
  },
  buttons: { flexDirection: 'row', paddingBottom: common.bottomSpace },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 50,
    padding: 6,
  },
  title: { flexShrink: 1, textAlign: 'center' },
  waiting: { opacity: 0.5 },
  icon: { width: 25, height: 25 },
})
