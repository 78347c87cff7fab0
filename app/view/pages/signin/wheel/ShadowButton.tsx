import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'

interface ShadowButtonProps {
  title?: string
  width?: number
  /** Makes the button gray (despite the name), e.g. because the reward is already claimed. */
  highlight?: boolean
  /** If this returns a promise, the button ignores taps until the promise settles. */
  onPress?: () => unknown
  style?: StyleProp<ViewStyle>
}

export function ShadowButton({ title = '', width = 135, highlight = false, onPress, style }: ShadowButtonProps) {
  const [press, isWaiting] = useOneAtATime(() => onPress?.())
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ busy: isWaiting }}
      style={[styles.box, { width }, isWaiting && styles.waiting, style]}
      onPress={press}
    >
      <View style={[styles.layer, styles.shadow, highlight && styles.paleShadow]} />
      <View style={[styles.layer, styles.face, highlight && styles.paleFace]}>
        <Text style={[styles.title, highlight && styles.paleTitle]}>{title}</Text>
      </View>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  box: { height: 42 },
  waiting: { opacity: 0.6 },
  layer: { position: 'absolute', left: 0, right: 0, height: 40, borderRadius: 20 },
  shadow: { top: 2, backgroundColor: '#D6755B' },
  paleShadow: { backgroundColor: '#D8D8D8' },
  face: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#F69074' },
  paleFace: { backgroundColor: '#E8E8E8' },
  title: { fontSize: 18, fontWeight: 'bold', color: '#fff' },
  paleTitle: { color: '#999' },
})
