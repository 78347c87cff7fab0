import type { ReactNode } from 'react'
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSpring } from '@/core/dialog/useSpring'
import { common } from '@/core/style/common'
import { dimLayer } from '@/core/style/dimLayer'

export interface ModalFrameProps {
  /** A lower box with an outline on a screen that stays bright. */
  onlyAnswer?: boolean
  backgroundViewStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** The box of a dialog, which springs up in the middle of the screen. Its content closes it. */
export function ModalFrame({ onlyAnswer, backgroundViewStyle, children }: ModalFrameProps) {
  const scale = useSpring()
  return (
    <View style={onlyAnswer ? styles.bright : styles.dimmed}>
      <Animated.View style={[styles.box, onlyAnswer ? styles.answer : backgroundViewStyle, { transform: [{ scale }] }]}>
        {children}
      </Animated.View>
    </View>
  )
}

const { width, height } = common.size

const styles = StyleSheet.create({
  dimmed: dimLayer(0.6),
  bright: dimLayer(0),
  box: { width: width * 0.84, height: height * 0.64, borderRadius: 5, backgroundColor: '#fff' },
  answer: { height: height * 0.44, borderRadius: 4, ...common.shadowStyle },
})
