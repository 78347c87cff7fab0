import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

/** Delay before the banner appears, so that it doesn't flash when changes are saved quickly. */
const SHOW_DELAY_MS = 500

/** A banner that names the changes that the server doesn't have yet. It lies over the page, so that nothing moves. */
export function UnsavedChangesBanner({ unsaved }: { unsaved: string }) {
  const [isShown, setShown] = useState(false)
  const isUnsaved = Boolean(unsaved)
  useEffect(() => {
    if (!isUnsaved) return
    const timer = setTimeout(() => setShown(true), SHOW_DELAY_MS)
    return () => {
      clearTimeout(timer)
      setShown(false)
    }
  }, [isUnsaved])

  if (!isShown || !isUnsaved) return null
  return (
    <View style={styles.place} pointerEvents="none">
      <Text style={styles.band}>{unsaved}还未保存</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { zIndex: 1 },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    paddingVertical: 6,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#fff',
    backgroundColor: colors.orangeA,
  },
})
