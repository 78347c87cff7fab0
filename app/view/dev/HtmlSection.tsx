/*
 * Renders an HTML article and advertisement slots for the `html` entry of the `/dev` page. The
 * same cake picture appears in the article and in the first slot. All input is constant and the
 * section holds no state, so what differs between the samples comes from their props alone.
 */
import { StyleSheet, View } from 'react-native'
import { AdSlot } from '@/components/content/AdSlot'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { settings } from '@/core/settings'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { toImmutable } from '@/core/util/immutable'
import { Example } from './Example'

const cakePictureUrl = `${settings.imageUrl}/scene.birthday-cake.strawberry.1?750X563`
/**
 * Describes the picture and its target in full, unlike the other two slots, which get only a
 * string of values joined by `&`.
 */
const bannerAd = toImmutable({ type: 8, content: '/live', image: cakePictureUrl, width: 750, height: 563 })

/**
 * Both the script element and the `onerror` of the picture that can't load would replace the whole
 * body with '脚本运行了', so a script that ran would be impossible to overlook. The long address has no
 * space where a line could break, which tests wrapping at the given width.
 */
const ARTICLE_HTML = `
  <h3>草莓蛋糕</h3>
  <p>蛋糕体放凉以后再抹面，<b>奶油</b>打到<span style="color:#FC578B">八分发</span>。</p>
  <ul><li>草莓擦干再切</li><li>切面朝外</li></ul>
  <p><img src="${cakePictureUrl}" width="750" height="563"></p>
  <p>做法见<a href="/recipe/1001">这份食谱</a>，工具见<a href="https://example.com/">选购指南</a>。</p>
  <p>https://example.com/a-long-address-without-a-single-space-that-must-not-leave-the-screen/index.html</p>
  <script>document.body.textContent = '脚本运行了'</script>
  <img src="nowhere" style="display:none" onerror="document.body.textContent = '脚本运行了'">`

/** The HTML contains scripts, to check that `HtmlWebView` doesn't run them. */
export function HtmlSection() {
  return (
    <>
      <Example label="HtmlWebView: with and without tag styles">
        <View style={styles.article}>
          <HtmlWebView html={ARTICLE_HTML} width={rpx(690)} replaceTagStyle={common.webViewReplaceTagStyle} />
        </View>
        <View style={styles.article}>
          <HtmlWebView html="<p>第一段</p><p>第二段</p>" width={rpx(690)} />
        </View>
      </Example>
      <Example label="AdSlot: a picture, ads of the ad network">
        <View style={styles.ads}>
          <AdSlot data={bannerAd} width={rpx(690)} />
          <AdSlot data="1001&3&0&0" width={rpx(690)} />
          <AdSlot data="1002&4&600&300" width={rpx(690)} />
        </View>
      </Example>
    </>
  )
}

const styles = StyleSheet.create({
  article: { marginBottom: 10, paddingLeft: rpx(30), paddingTop: rpx(20), backgroundColor: '#fff' },
  ads: { gap: 10, paddingLeft: rpx(30) },
})
