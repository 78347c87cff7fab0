import { createContext, useContext } from 'react'
import { Text as NativeText, StyleSheet, type TextProps } from 'react-native'
import { colors } from './colors'

/** Whether the component is inside a text. A nested text inherits the color of the outer one. */
const NestedTextContext = createContext(false)

/** Text in the app's default color that ignores the phone's font-size setting. */
export function Text({ style, ...props }: TextProps) {
  if (useContext(NestedTextContext)) return <NativeText allowFontScaling={false} style={style} {...props} />
  return (
    <NestedTextContext value>
      <NativeText allowFontScaling={false} style={[styles.text, style]} {...props} />
    </NestedTextContext>
  )
}

const styles = StyleSheet.create({ text: { color: colors.black31 } })
