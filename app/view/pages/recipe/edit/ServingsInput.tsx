import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { TextInput } from '@/core/style/TextInput'
import { validateServings } from '../validateServings'

interface ServingsInputProps {
  quantity: number
  unit: string
  /** Called with "" or a whole number from 1 to 999. */
  changeQuantity(quantity: string): void
  unitOnChange(unit: string): void
  onFocusUnit(): void
  onBlurUnit(): void
  style?: StyleProp<ViewStyle>
}

/** Two fields for how much the recipe makes, e.g. "8" and "个" (pieces). */
export function ServingsInput(props: ServingsInputProps) {
  const { quantity, unit, changeQuantity, unitOnChange, onFocusUnit, onBlurUnit, style } = props
  return (
    <View style={[styles.pill, style]}>
      <TextInput
        accessibilityLabel="份量"
        style={styles.field}
        value={String(quantity || '')}
        onChangeText={(typed) => validateServings(typed) && changeQuantity(typed)}
        keyboardType="numeric"
        placeholder="份量"
        {...sharedTextInputProps}
      />
      <View style={styles.line} />
      <TextInput
        accessibilityLabel="单位"
        style={[styles.field, styles.unit]}
        value={unit}
        onChangeText={unitOnChange}
        onFocus={onFocusUnit}
        onBlur={onBlurUnit}
        placeholder="单位"
        {...sharedTextInputProps}
      />
    </View>
  )
}

const sharedTextInputProps = { placeholderTextColor: '#d8d8d8', returnKeyType: 'done', returnKeyLabel: '完成' } as const

const hairlineWidth = 1 / common.pixelRatio

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    width: 175,
    height: 40,
    borderWidth: hairlineWidth,
    borderColor: '#999',
    borderRadius: 20,
    overflow: 'hidden',
  },
  field: { flex: 1, minWidth: 0, padding: 0, fontSize: 16, textAlign: 'center', color: colors.black31 },
  /** Wider than the field for the number, which has three digits at most. */
  unit: { flex: 2, paddingHorizontal: 8 },
  line: { width: hairlineWidth, backgroundColor: '#999' },
})
