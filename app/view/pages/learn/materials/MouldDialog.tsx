import { useState } from 'react'
import { Animated, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native'
import { useSlide } from '@/core/dialog/useSlide'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { MouldSize } from './courseRecipe'
import { NumberWheel, WHEEL_HEIGHT } from './NumberWheel'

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

const SLIDE = { from: WHEEL_HEIGHT * 2, duration: 250 }

/** Asks for the size of the learner's own mould. */
export function MouldDialog(props: MouldDialogProps) {
  const { courseMould, mould, lengthUnit, widthUnit, step, onChange, _viewNode } = props
  const { style, close } = useSlide(_viewNode, SLIDE)
  const [chosen, setChosen] = useState(mould)
  const choose = (side: Partial<MouldSize>) => setChosen((latest) => ({ ...latest, ...side }))

  return (
    <View style={styles.layer}>
      <Pressable accessibilityLabel="关闭" style={styles.outside} onPress={() => close()} />
      <Animated.View style={[styles.panel, style]}>
        <View style={styles.line}>
          <TouchableOpacity style={styles.button} onPress={() => close()}>
            <Text style={[styles.text, styles.faint]}>取消</Text>
          </TouchableOpacity>
          <TouchableOpacity style={styles.button} onPress={() => close(() => onChange(chosen))}>
            <Text style={[styles.text, styles.accent]}>换算</Text>
          </TouchableOpacity>
        </View>
        <Text style={styles.title}>您所使用模具为：</Text>
        <View style={styles.line}>
          <Text style={[styles.text, styles.column]}>长度</Text>
          <Text style={[styles.text, styles.column]}>宽度</Text>
        </View>
        <View style={styles.line}>
          <NumberWheel
            label="长度"
            start={mould.length}
            step={step}
            unit={lengthUnit}
            onChange={(length) => choose({ length })}
          />
          <NumberWheel
            label="宽度"
            start={mould.width}
            step={step}
            unit={widthUnit}
            onChange={(width) => choose({ width })}
          />
        </View>
        <Text style={[styles.note, styles.faint]}>
          本课程使用的为方形模具：长度 {courseMould.length}
          {lengthUnit}，宽度 {courseMould.width}
          {widthUnit}
        </Text>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.5)' },
  outside: { flex: 1 },
  panel: { paddingBottom: common.bottomSpace, backgroundColor: '#fff' },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { paddingVertical: rpx(28), paddingHorizontal: rpx(36) },
  text: { fontSize: rpx(30), color: colors.black31 },
  faint: { color: '#999' },
  accent: { color: colors.accent },
  title: { marginBottom: rpx(30), textAlign: 'center', fontSize: rpx(34), fontWeight: 'bold', color: colors.black31 },
  column: { flex: 1, textAlign: 'center' },
  note: { margin: rpx(36), textAlign: 'center', fontSize: rpx(26) },
})
