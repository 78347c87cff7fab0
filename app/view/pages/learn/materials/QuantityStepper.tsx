import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { stepQuantity } from './amounts'

interface QuantityStepperProps {
  value: string
  step: number
  onChange(value: string): void
}

/** Number of characters that fit into the input field at its smallest width. The field gets wider for longer values. */
const FITTING_CHARACTERS = 2

export function QuantityStepper({ value, step, onChange }: QuantityStepperProps) {
  const width = rpx(70 + Math.max(0, value.length - FITTING_CHARACTERS) * 20)
  return (
    <View style={styles.row}>
      <Button sign="－" label="减少份量" onPress={() => onChange(stepQuantity(value, -step))} />
      <TextInput
        accessibilityLabel="份量"
        style={[styles.field, { width }]}
        value={value}
        onChangeText={onChange}
        keyboardType="numeric"
        returnKeyType="done"
        returnKeyLabel="完成"
        underlineColorAndroid="transparent"
      />
      <Button sign="＋" label="增加份量" onPress={() => onChange(stepQuantity(value, step))} />
    </View>
  )
}

const Button = ({ sign, label, onPress }: { sign: string; label: string; onPress(): void }) => (
  <TouchableOpacity accessibilityLabel={label} style={styles.button} onPress={onPress}>
    <Text style={styles.sign}>{sign}</Text>
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    borderWidth: 1 / common.pixelRatio,
    borderColor: '#D8D8D8',
    borderRadius: rpx(8),
    backgroundColor: '#fff',
  },
  button: { width: rpx(70), height: rpx(64), alignItems: 'center', justifyContent: 'center' },
  sign: { fontSize: rpx(32), color: colors.black31 },
  field: {
    padding: 0,
    textAlign: 'center',
    fontSize: rpx(30),
    fontWeight: 'bold',
    color: colors.black31,
    outlineWidth: 0,
  },
})
