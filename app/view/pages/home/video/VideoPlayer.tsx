import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useIsInFront } from '@/core/navigation/useIsInFront'
import { common } from '@/core/style/common'
import { WebView } from '@/platform/webView'

/** The service's own player. Behind another screen it is gone: there is no other way to silence it. */
export const VideoPlayer = memo(({ code }: { code?: string }) => {
  const isInFront = useIsInFront()
  return (
    <View style={styles.player}>
      {code && isInFront ? <WebView source={{ html: code }} style={styles.clear} /> : null}
    </View>
  )
})

const { width } = common.size

const styles = StyleSheet.create({
  player: { width, height: width * 0.53, backgroundColor: '#000' },
  clear: { backgroundColor: 'transparent' },
})
