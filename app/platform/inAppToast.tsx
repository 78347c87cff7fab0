import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/core/style/Text'

const TOAST_DURATION_MS = 2000

interface Toast {
  text: string
}

let setShownToast: (toast: Toast) => void = () => {}

/** Shows a toast that the app renders itself, for phones that may suppress the system's toasts. */
export const showInAppToast = (text: string) => setShownToast({ text })

export function InAppToast() {
  const [toast, setToast] = useState<Toast>()
  useEffect(() => {
    setShownToast = setToast
  }, [])
  useEffect(() => {
    if (!toast) return
    const timer = setTimeout(() => setToast(undefined), TOAST_DURATION_MS)
    return () => clearTimeout(timer)
  }, [toast])
  return (
    <View style={styles.place} pointerEvents="none" accessibilityLiveRegion="polite">
      {toast && <Text style={styles.text}>{toast.text}</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  // High enough that the keyboard doesn't cover the toast.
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
