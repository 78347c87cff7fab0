import { useEffect, useRef } from 'react'
import { Animated, Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { ScaleImage, type ScaleImageProps } from '@/core/image/ScaleImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { common } from '@/core/style/common'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { useSpringOnMount } from './useSpringOnMount'

export interface AlertButton {
  text: string
  /** Called with the text that the user typed in `prompt` mode, and with an empty string in other modes. */
  onPress?: (typed: string) => void
  style?: StyleProp<ViewStyle>
}

export interface AlertViewProps extends OverlayProps {
  title?: string
  text?: string
  detailText?: string
  coverImage?: ScaleImageProps['image']
  buttons: readonly AlertButton[]
  mode?: 'alert' | 'alertVertical' | 'prompt'
  placeholder?: string
  /**
   * Called when the dialog has closed, no matter how. If a button closed it, the button's `onPress` is called first.
   */
  onHide?: () => void
  /** Initial text of the input in `prompt` mode. */
  defaultValue?: string
  maxLength?: number
  titleStyle?: StyleProp<TextStyle>
  textStyle?: StyleProp<TextStyle>
  detailStyle?: StyleProp<TextStyle>
  /** Style of the button labels. */
  buttonStyle?: StyleProp<TextStyle>
  /** Style of the dialog box. */
  contentContainerStyle?: StyleProp<ViewStyle>
}

/** A dialog in the middle of the screen. Every button closes it; a tap outside does nothing. */
export function AlertView({ buttons, mode = 'alert', buttonStyle, onHide, _viewNode, ...content }: AlertViewProps) {
  const typed = useRef(content.defaultValue ?? '')
  const factor = useSpringOnMount()
  const scale = factor.interpolate({ inputRange: [0, 1], outputRange: [1.2, 1] })
  const isRow = buttons.length <= 2 && mode !== 'alertVertical'

  // biome-ignore lint/correctness/useExhaustiveDependencies: called only on unmount
  useEffect(() => onHide, [])

  const press = ({ onPress }: AlertButton) => {
    onPress?.(typed.current)
    overlays.hideView(_viewNode)
  }

  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.box, { opacity: factor, transform: [{ scale }] }, content.contentContainerStyle]}>
        <View style={styles.content}>
          {content.title && <Text style={[styles.title, content.titleStyle]}>{content.title}</Text>}
          {content.coverImage && <ScaleImage image={content.coverImage} width={100} scale={1} style={styles.cover} />}
          {content.detailText && <Text style={[styles.text, content.detailStyle]}>{content.detailText}</Text>}
          {content.text && <Text style={[styles.text, content.textStyle]}>{content.text}</Text>}
          {mode === 'prompt' && (
            <TextInput
              style={styles.input}
              autoFocus
              placeholder={content.placeholder}
              defaultValue={content.defaultValue}
              placeholderTextColor={placeholderTextColor}
              maxLength={content.maxLength}
              onChangeText={(text) => {
                typed.current = text
              }}
            />
          )}
        </View>
        <View style={isRow && styles.row}>
          {buttons.map((button, index) => (
            <Pressable
              key={button.text}
              style={({ pressed }) => [
                styles.button,
                isRow ? styles.cell : styles.line,
                isRow && index > 0 && styles.divided,
                pressed && styles.pressed,
                button.style,
              ]}
              onPress={() => press(button)}
            >
              <Text style={[styles.label, buttonStyle]}>{button.text}</Text>
            </Pressable>
          ))}
        </View>
      </Animated.View>
    </View>
  )
}

const hairlineWidth = 1 / common.pixelRatio
const textColor = 'rgb(17,17,17)'
const { lightgrayBorderColor: grey, placeholderTextColor } = common.color

const styles = StyleSheet.create({
  layer: createDimmedOverlayStyle(0.4),
  box: {
    width: common.size.width * 0.7,
    borderRadius: 10,
    backgroundColor: 'rgba(255,255,255,0.94)',
    overflow: 'hidden',
  },
  content: { paddingVertical: 20, paddingHorizontal: 10 },
  title: { fontSize: 17, fontWeight: 'bold', color: textColor, textAlign: 'center' },
  cover: { alignSelf: 'center' },
  text: { marginTop: 10, fontSize: 14, lineHeight: 20, color: textColor, textAlign: 'center' },
  input: {
    marginTop: 10,
    height: 30,
    paddingHorizontal: 5,
    paddingVertical: 0,
    borderWidth: hairlineWidth,
    borderColor: grey,
    backgroundColor: '#fff',
    fontSize: 14,
    color: textColor,
  },
  row: { flexDirection: 'row' },
  button: {
    // Not a fixed height: long labels wrap to a second line.
    minHeight: 40,
    paddingVertical: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 2 * hairlineWidth,
    borderColor: grey,
  },
  cell: { flex: 1 },
  line: { borderLeftWidth: hairlineWidth, borderRightWidth: hairlineWidth },
  divided: { borderLeftWidth: 2 * hairlineWidth },
  pressed: { backgroundColor: grey },
  label: { fontSize: 17, color: 'rgb(0,95,255)', textAlign: 'center' },
})
