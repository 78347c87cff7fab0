import { StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { ShareButtons } from '@/components/ui/ShareButtons'
import type { PageProps } from '@/core/framework/Views'
import { shareSDK } from '@/core/share/shareSDK'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import type { NoticeController } from './NoticeController'

/** Disables the links in the text: users who haven't accepted the terms yet must not get to other pages. */
const ignoreLinks = () => {}

export function NoticeView({ noticeData: notice, isPrivicy }: PageProps<NoticeController>) {
  const configure = () => shareSDK.setConfig({ title: notice.get('title'), desc: '', imgUrl: notice.get('image') })
  const text = { html: notice.get('content'), width: rpx(690), replaceTagStyle: common.webViewReplaceTagStyle }
  return (
    <View style={styles.page}>
      <NavBar left={{ type: 'back' }} title={() => <ShareButtons style={styles.buttons} beforeShare={configure} />} />
      {isPrivicy ? (
        <HtmlWebView {...text} autoHeight={false} scrollEnabled style={styles.frame} onMessage={ignoreLinks} />
      ) : (
        <PageScrollView contentContainerStyle={styles.content}>
          <HtmlWebView {...text} />
        </PageScrollView>
      )}
    </View>
  )
}

const contentMarginStyle = { marginTop: rpx(20), marginLeft: rpx(30) }

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  buttons: { flex: 1 },
  content: contentMarginStyle,
  frame: { ...contentMarginStyle, flex: 1, width: rpx(690) },
})
