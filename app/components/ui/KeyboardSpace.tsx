import { useEffect, useState } from 'react'
import { Keyboard, View } from 'react-native'
import { common } from '@/core/style/common'

/** A browser tells nothing of keyboards: there it stays as it was at first. */
export function useIsKeyboardShown(atFirst = false) {
  const [isShown, setShown] = useState(atFirst)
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

/** Whether somebody types into a field: a phone leaves it the focus when the keyboard is closed. */
export const useIsTyping = (isFocused: boolean) => useIsKeyboardShown(true) && isFocused

/**
 * Stands below the fields of a page that has no bar at its bottom. The app ends lower than the keyboard's upper edge, so
 * that a bar has its room for the phone's buttons behind that: without a bar the last line would lie there.
 */
export const KeyboardSpace = () => useIsKeyboardShown() && <View style={{ height: common.bottomSpace }} />
