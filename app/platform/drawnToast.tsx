import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/core/style/Text'

const SHOWN_TIME = 2000

interface Toast {
  text: string
}

let draw: (toast: Toast) => void = () => {}

/** For phones that may drop the system's own toasts. */
export const drawToast = (text: string) => draw({ text })

/** Stands above the app, and shows the latest text there. */
export function DrawnToast() {
  const [toast, setToast] = useState<Toast>()
  useEffect(() => {
    draw = setToast
  }, [])
  useEffect(() => {
    if (!toast) return
    const timer = setTimeout(() => setToast(undefined), SHOWN_TIME)
    return () => clearTimeout(timer)
  }, [toast])
  return (
    <View style={styles.place} pointerEvents="none" accessibilityLiveRegion="polite">
      {toast && <Text style={styles.text}>{toast.text}</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  // The keyboard would cover it further down.
  place: { position: 'absolute', top: '40%', left: '10%', right: '10%', alignItems: 'center' },
  text: {
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderRadius: 20,
    backgroundColor: 'rgba(42,45,47,0.94)',
    color: '#fff',
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
  },
})
