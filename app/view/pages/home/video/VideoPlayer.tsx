import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused'
import { common } from '@/core/style/common'
import { WebView } from '@/platform/webView'

/**
 * Plays a video in a web view; `code` is the HTML of the player. The web view is removed while another screen is on
 * top: the app has no other way to pause the video, so its sound would go on.
 */
export const VideoPlayer = memo(({ code }: { code?: string }) => {
  const isFocused = useIsScreenFocused()
  return (
    <View style={styles.player}>
      {code && isFocused ? <WebView source={{ html: code }} style={styles.clear} /> : null}
    </View>
  )
})

const { width } = common.size

const styles = StyleSheet.create({
  player: { width, height: width * 0.53, backgroundColor: '#000' },
  clear: { backgroundColor: 'transparent' },
})
