import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Wheel } from '@/components/ui/Wheel'
import { WheelSheet } from '@/components/ui/WheelSheet'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { roundOff } from './amounts'
import type { MouldSize } from './courseRecipe'

interface MouldDialogProps extends OverlayProps {
  /** The mould that the recipe is written for. */
  courseMould: MouldSize
  /** The one chosen so far. */
  mould: MouldSize
  lengthUnit: string
  widthUnit: string
  step: number
  onChange(mould: MouldSize): void
}

/** Asks for the size of the learner's own mould. */
export function MouldDialog(props: MouldDialogProps) {
  const { courseMould, mould, lengthUnit, widthUnit, step, onChange, _viewNode } = props
  // A side that isn't turned stays as it is, also between two entries of its wheel.
  const [chosen, setChosen] = useState(mould)
  const wheel = (side: keyof MouldSize, label: string, unit: string) => (
    <Wheel
      label={label}
      start={Math.round(mould[side] / step)}
      toText={(entry) => `${Number((entry * step).toFixed(1))}${unit}`}
      onChange={(entry) => setChosen((latest) => ({ ...latest, [side]: roundOff(entry * step) }))}
    />
  )

  return (
    <WheelSheet confirmTitle="换算" onConfirm={() => onChange(chosen)} _viewNode={_viewNode}>
      <Text style={styles.title}>您所使用模具为：</Text>
      <View style={styles.line}>
        <Text style={styles.column}>长度</Text>
        <Text style={styles.column}>宽度</Text>
      </View>
      <View style={styles.line}>
        {wheel('length', '长度', lengthUnit)}
        {wheel('width', '宽度', widthUnit)}
      </View>
      <Text style={styles.note}>
        本课程使用的为方形模具：长度 {courseMould.length}
        {lengthUnit}，宽度 {courseMould.width}
        {widthUnit}
      </Text>
    </WheelSheet>
  )
}

const styles = StyleSheet.create({
  title: { marginBottom: rpx(30), textAlign: 'center', fontSize: rpx(34), fontWeight: 'bold', color: colors.black31 },
  line: { flexDirection: 'row' },
  column: { flex: 1, marginBottom: rpx(16), textAlign: 'center', fontSize: rpx(30), color: colors.black31 },
  note: { margin: rpx(36), textAlign: 'center', fontSize: rpx(26), color: '#999' },
})
