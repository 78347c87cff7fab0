import type { ReactNode } from 'react'
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSpringOnMount } from '@/core/dialog/useSpringOnMount'
import { common } from '@/core/style/common'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'

export interface ModalFrameProps {
  /** Renders a smaller box with a border, and doesn't dim the screen behind it. */
  onlyAnswer?: boolean
  backgroundViewStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** The box of a dialog, with an opening animation. It has no close button, so the children must provide one. */
export function ModalFrame({ onlyAnswer, backgroundViewStyle, children }: ModalFrameProps) {
  const scale = useSpringOnMount()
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
  dimmed: createDimmedOverlayStyle(0.6),
  bright: createDimmedOverlayStyle(0),
  box: { width: width * 0.84, height: height * 0.64, borderRadius: 5, backgroundColor: '#fff' },
  answer: { height: height * 0.44, borderRadius: 4, ...common.shadowStyle },
})
