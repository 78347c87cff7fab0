import { useEffect, useState } from 'react'
import { Keyboard, View } from 'react-native'
import { common } from '@/core/style/common'

/** Returns whether the on-screen keyboard is open. Browsers don't report this: there, always returns `initialValue`. */
export function useIsKeyboardShown(initialValue = false) {
  const [isShown, setShown] = useState(initialValue)
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => setShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setShown(false)),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [])
  return isShown
}

/**
 * Returns whether a text input is focused and the keyboard is open. On Android, an input stays focused when the user
 * closes the keyboard.
 */
export const useIsTyping = (isFocused: boolean) => useIsKeyboardShown(true) && isFocused

/**
 * A spacer for the end of pages without a bottom bar. An open keyboard covers the last `common.bottomSpace` pixels of
 * the app, and so the last line of the page. Pages with a bottom bar don't need the spacer: the keyboard only covers
 * the padding of the bar.
 */
export const KeyboardSpacer = () => useIsKeyboardShown() && <View style={{ height: common.bottomSpace }} />
