import { type ReactNode, useState } from 'react'
import { Animated, StyleSheet, TouchableOpacity, View } from 'react-native'
import { useSpring } from '@/core/dialog/useSpring'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { dimLayer } from '@/core/style/dimLayer'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'

interface TextPopupProps extends OverlayProps {
  title: string
  confirmTitle?: string
  multiline?: boolean
  placeholder?: string
  /** Receives the text. It closes unless this gives false: the text then stays. */
  confirm(text: string): unknown
  /** Stands beside the field. */
  children?: ReactNode
}

/** Asks for a text in the middle of the screen. */
export function TextPopup({
  title,
  confirmTitle = '确定',
  placeholder,
  multiline,
  confirm,
  children,
  _viewNode,
}: TextPopupProps) {
  const [text, setText] = useState('')
  const factor = useSpring()
  const scale = factor.interpolate({ inputRange: [0, 1], outputRange: [1.2, 1] })
  const close = () => page.hideView(_viewNode)
  const submit = async () => {
    if ((await confirm(text)) !== false) close()
  }
  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.box, { opacity: factor, transform: [{ scale }] }]}>
        <Text style={styles.title}>{title}</Text>
        <View style={styles.row}>
          <TextInput
            style={[styles.input, multiline && styles.tall]}
            multiline={multiline}
            autoFocus
            placeholder={placeholder}
            placeholderTextColor={common.color.placeholderTextColor}
            value={text}
            onChangeText={setText}
          />
          {children}
        </View>
        <View style={styles.row}>
          {[
            { label: '取消', press: close },
            { label: confirmTitle, press: submit },
          ].map(({ label, press }) => (
            <TouchableOpacity key={label} style={styles.button} onPress={press}>
              <Text style={styles.label}>{label}</Text>
            </TouchableOpacity>
          ))}
        </View>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: dimLayer(0.3),
  box: { width: common.size.width - 26, padding: 15, borderRadius: 8, backgroundColor: '#fff' },
  title: { marginBottom: 12, fontSize: 17, fontWeight: 'bold', textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  input: {
    flex: 1,
    height: 40,
    padding: 8,
    borderRadius: 4,
    fontSize: 15,
    backgroundColor: common.color.backgroundColor,
  },
  tall: { height: 90, textAlignVertical: 'top' },
  button: { flex: 1, height: 44, marginTop: 10, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 16, color: common.color.blueColor },
})
