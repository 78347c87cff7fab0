import { useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { LoadingView } from '@/core/dialog/LoadingView'
import { isApiRequest } from '@/core/http/encryptToken'
import { ErrorAction, ErrorMessage } from '@/core/page/ErrorMessage'
import { pictures } from '@/core/style/pictures'
import { WebView, type WebViewHandle } from '@/platform/webView'

interface WebPageProps {
  address: string
  /** Called with the title of each web page that the user navigates to. */
  onTitle: (title: string) => void
}

/** Shows an external web page. While a page loads, a spinner covers it and blocks touches. */
export function WebPage({ address, onTitle }: WebPageProps) {
  const webView = useRef<WebViewHandle>(null)
  const [isLoading, setLoading] = useState(true)

  const renderError = () => (
    <Pressable style={StyleSheet.absoluteFill} onPress={() => webView.current?.reload()}>
      <ErrorMessage text="抱歉，页面无法访问">
        <ErrorAction icon={pictures.errorReloadIcon} label="轻触屏幕重新加载" />
      </ErrorMessage>
    </Pressable>
  )
  if (!/^https?:\/\//i.test(address) || isApiRequest(address)) return <View style={styles.page}>{renderError()}</View>

  return (
    <View style={styles.page}>
      <WebView
        ref={webView}
        source={{ uri: address }}
        renderError={renderError}
        onLoadEnd={() => setLoading(false)}
        onNavigationStateChange={({ title, loading }) => {
          setLoading(loading)
          if (title) onTitle(title)
        }}
      />
      {isLoading && <LoadingView style={[StyleSheet.absoluteFill, styles.loading]} />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  loading: { backgroundColor: 'rgba(255,255,255,0.8)' },
})
