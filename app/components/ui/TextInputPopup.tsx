import { useState } from 'react'
import { Animated, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { useSpring } from '@/core/dialog/useSpring'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { common } from '@/core/style/common'
import { dimLayer } from '@/core/style/dimLayer'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { FilledButton } from './FilledButton'

export interface TextInputPopupProps extends OverlayProps {
  title: string
  defaultValue?: string
  placeholder?: string
  /** A field of several lines. */
  multiline?: boolean
  textInputStyle?: StyleProp<TextStyle>
  /** Gives what is kept of the text after each change. */
  valueFilter?(next: string, former: string): string
  /** Takes the text. The popup closes, unless this gives false or a promise of it: then the user can correct it. */
  save(text: string): unknown
}

/** Asks for a text in the middle of the screen. */
export function TextInputPopup(props: TextInputPopupProps) {
  const { title, defaultValue = '', placeholder, multiline, textInputStyle, valueFilter, save, _viewNode } = props
  const [text, setText] = useState(defaultValue)
  const factor = useSpring()
  const scale = factor.interpolate({ inputRange: [0, 1], outputRange: [1.2, 1] })

  const close = () => overlays.hideView(_viewNode)
  const confirm = async () => {
    if ((await save(text)) !== false) close()
  }
  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.box, { opacity: factor, transform: [{ scale }] }]}>
        <Text style={styles.title}>{title}</Text>
        <TextInput
          accessibilityLabel={title}
          style={[styles.input, multiline && styles.area, textInputStyle]}
          autoFocus
          multiline={multiline}
          placeholder={placeholder}
          placeholderTextColor={common.color.placeholderTextColor}
          value={text}
          onChangeText={(next) => setText(valueFilter ? valueFilter(next, text) : next)}
        />
        <View style={styles.buttons}>
          <FilledButton title="取消" style={[styles.button, styles.cancel]} textStyle={styles.blue} onPress={close} />
          <FilledButton title="确认" style={styles.button} onPress={confirm} />
        </View>
      </Animated.View>
    </View>
  )
}

const { blueColor } = common.color

const styles = StyleSheet.create({
  layer: dimLayer(0.3),
  box: { width: common.size.width - 26, padding: 15, borderRadius: 8, backgroundColor: '#fff' },
  title: { marginBottom: 12, fontSize: 16, textAlign: 'center', color: blueColor },
  input: {
    height: 40,
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderRadius: 4,
    fontSize: 14,
    color: common.color.defaultFontColor,
    backgroundColor: common.color.backgroundColor,
  },
  area: { height: 100, textAlignVertical: 'top' },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 15 },
  button: { flex: 1, marginTop: 0, marginHorizontal: 0, backgroundColor: blueColor },
  cancel: { backgroundColor: 'transparent' },
  blue: { color: blueColor },
})
