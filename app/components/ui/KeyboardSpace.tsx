import { useEffect, useState } from 'react'
import { Keyboard, View } from 'react-native'
import { common } from '@/core/style/common'

export function useIsKeyboardShown() {
  const [isShown, setShown] = useState(false)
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
 * Stands below the fields of a page that has no bar at its bottom. The app ends lower than the keyboard's upper edge, so
 * that a bar has its room for the phone's buttons behind that: without a bar the last line would lie there.
 */
export const KeyboardSpace = () => useIsKeyboardShown() && <View style={{ height: common.bottomSpace }} />
