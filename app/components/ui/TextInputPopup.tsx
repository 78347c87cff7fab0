import type { ReactNode } from 'react'
import { Animated, type KeyboardTypeOptions, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { useSpringOnMount } from '@/core/dialog/useSpringOnMount'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import type { SendResult } from '@/core/sending/useDraft'
import { useSheetDraft } from '@/core/sending/useSheetDraft'
import { common } from '@/core/style/common'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { FilledButton } from './FilledButton'

export interface TextInputPopupProps extends OverlayProps {
  title: string
  /** Name of the draft that keeps the text until it's saved. Without a name, it's only kept while the popup is open. */
  draftName?: string
  confirmTitle?: string
  /** If the popup edits a field of a form: the field's text. */
  defaultValue?: string
  placeholder?: string
  multiline?: boolean
  keyboardType?: KeyboardTypeOptions
  maxLength?: number
  textInputStyle?: StyleProp<TextStyle>
  /** Called on every change. Returns the text to put in the field, e.g. without invalid characters. */
  valueFilter?(next: string, former: string): string
  /** Saves the text. The popup then closes, or stays open for another attempt if this returns or resolves to false. */
  save(text: string): SendResult
  /** Rendered to the right of the text field. */
  children?: ReactNode
}

export function TextInputPopup(props: TextInputPopupProps) {
  const { title, draftName, confirmTitle = '确认', defaultValue, multiline, valueFilter, save, _viewNode } = props
  const factor = useSpringOnMount()
  const scale = factor.interpolate({ inputRange: [0, 1], outputRange: [1.2, 1] })

  const close = () => void overlays.hideView(_viewNode)
  const [text, setText, draft] = useSheetDraft(draftName, defaultValue ?? '', {
    close,
    isChanged: defaultValue === undefined ? undefined : (typed) => typed !== defaultValue,
  })
  const confirm = async () => {
    if (await draft.send(save)) close()
  }
  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.box, { opacity: factor, transform: [{ scale }] }]}>
        <Text style={styles.title}>{title}</Text>
        <View style={styles.row}>
          <TextInput
            accessibilityLabel={title}
            style={[styles.input, multiline && styles.area, props.textInputStyle]}
            autoFocus
            multiline={multiline}
            keyboardType={props.keyboardType}
            maxLength={props.maxLength}
            placeholder={props.placeholder}
            placeholderTextColor={common.color.placeholderTextColor}
            value={text}
            onChangeText={(next) => setText(valueFilter ? valueFilter(next, text) : next)}
          />
          {props.children}
        </View>
        <View style={styles.buttons}>
          <FilledButton
            title="取消"
            style={[styles.button, styles.cancel]}
            textStyle={styles.blue}
            onPress={draft.cancel}
          />
          <FilledButton title={confirmTitle} style={styles.button} onPress={confirm} />
        </View>
      </Animated.View>
    </View>
  )
}

const { blueColor } = common.color

const styles = StyleSheet.create({
  layer: createDimmedOverlayStyle(0.3),
  box: { width: common.size.width - 26, padding: 15, borderRadius: 8, backgroundColor: '#fff' },
  title: { marginBottom: 12, fontSize: 16, textAlign: 'center', color: blueColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  input: {
    flex: 1,
    height: 40,
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderRadius: 4,
    fontSize: 14,
    color: common.color.defaultFontColor,
    backgroundColor: common.color.backgroundColor,
  },
  area: { height: 100 },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 15 },
  button: { flex: 1, marginTop: 0, marginHorizontal: 0, backgroundColor: blueColor },
  cancel: { backgroundColor: 'transparent' },
  blue: { color: blueColor },
})
