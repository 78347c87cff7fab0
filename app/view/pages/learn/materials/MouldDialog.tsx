import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WheelPicker } from '@/components/ui/WheelPicker'
import { WheelPickerSheet } from '@/components/ui/WheelPickerSheet'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { removeFloatError } from './amounts'
import type { MouldSize } from './courseRecipe'

interface MouldDialogProps extends OverlayProps {
  /** Size of the baking mold that the recipe is written for. */
  courseMould: MouldSize
  /** Size of the user's own mold as last entered; at first the same as `courseMould`. */
  mould: MouldSize
  lengthUnit: string
  widthUnit: string
  step: number
  onChange(mould: MouldSize): void
}

/** Asks for the size of the user's own baking mold, to convert the amounts of a recipe. */
export function MouldDialog(props: MouldDialogProps) {
  const { courseMould, mould, lengthUnit, widthUnit, step, onChange, _viewNode } = props
  // The wheels only offer multiples of `step`, but the current size may lie between two of them. Keep the exact length
  // or width until the user turns its wheel.
  const [chosen, setChosen] = useState(mould)
  const renderWheel = (side: keyof MouldSize, label: string, unit: string) => (
    <WheelPicker
      label={label}
      start={Math.round(mould[side] / step)}
      toText={(entry) => `${Number((entry * step).toFixed(1))}${unit}`}
      onChange={(entry) => setChosen((latest) => ({ ...latest, [side]: removeFloatError(entry * step) }))}
    />
  )

  return (
    <WheelPickerSheet confirmTitle="换算" onConfirm={() => onChange(chosen)} _viewNode={_viewNode}>
      <Text style={styles.title}>您所使用模具为：</Text>
      <View style={styles.line}>
        <Text style={styles.column}>长度</Text>
        <Text style={styles.column}>宽度</Text>
      </View>
      <View style={styles.line}>
        {renderWheel('length', '长度', lengthUnit)}
        {renderWheel('width', '宽度', widthUnit)}
      </View>
      <Text style={styles.note}>
        本课程使用的为方形模具：长度 {courseMould.length}
        {lengthUnit}，宽度 {courseMould.width}
        {widthUnit}
      </Text>
    </WheelPickerSheet>
  )
}

const styles = StyleSheet.create({
  title: { marginBottom: rpx(30), textAlign: 'center', fontSize: rpx(34), fontWeight: 'bold', color: colors.black31 },
  line: { flexDirection: 'row' },
  column: { flex: 1, marginBottom: rpx(16), textAlign: 'center', fontSize: rpx(30), color: colors.black31 },
  note: { margin: rpx(36), textAlign: 'center', fontSize: rpx(26), color: '#999' },
})
