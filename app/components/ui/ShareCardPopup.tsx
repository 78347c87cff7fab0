import { Image } from 'expo-image'
import { useEffect, useRef } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { openTopTip } from '@/core/dialog/tips'
import { analyseModule } from '@/core/errors/analyseModule'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { shareSDK } from '@/core/share/shareSDK'
import { colors } from '@/core/style/colors'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { downloadImage } from '@/core/upload/downloadImage'

export interface ShareCardPopupProps extends OverlayProps {
  /** URL of the share card, a picture about the content of the page. */
  image: string
  /** Called only when the user closes the popup with its "关闭" (close) button. */
  onClose?: () => void
  /** Called when the popup has closed in any way, e.g. because the user has shared the card. */
  onHide?: () => void
}

/** Shows a share card (a picture about the content of the page), which the user can save or send to WeChat. */
export function ShareCardPopup({ image, onClose, onHide, _viewNode }: ShareCardPopupProps) {
  const latestOnHide = useRef(onHide)
  latestOnHide.current = onHide
  useEffect(() => () => latestOnHide.current?.(), [])

  const close = () => {
    page.hideView(_viewNode)
    onClose?.()
    analyseModule.trackEventWithMap('click_share_card_close', { page: page.getCurrentUrl() })
  }
  const save = async () => {
    const saving = downloadImage(image).then(
      () => '保存图片成功',
      () => '下载失败',
    )
    openTopTip(await withLoading(saving))
  }
  const share = (platform: 'wechat' | 'wechat_cycle') => {
    shareSDK.share(platform, 'image', { imgUrl: image })
    page.hideView(_viewNode)
  }

  return (
    <View style={styles.layer}>
      <View style={styles.card}>
        <View style={styles.header}>
          <Pressable style={styles.half} onPress={close}>
            <Text style={styles.action}>关闭</Text>
          </Pressable>
          <Pressable style={[styles.half, styles.right]} onPress={save}>
            <Text style={styles.action}>保存卡片</Text>
          </Pressable>
        </View>
        <ScrollView>
          <ScaleImage image={image} width={rpx(520)} />
        </ScrollView>
        <View style={styles.footer}>
          <Pressable style={styles.target} onPress={() => share('wechat')}>
            <Image source={images.share.wechat} style={styles.icon} tintColor="#58BE6A" />
            <Text style={styles.label}>分享给好友</Text>
          </Pressable>
          <Pressable style={[styles.target, styles.divided]} onPress={() => share('wechat_cycle')}>
            <Image source={images.share.wechat_cycle} style={styles.icon} tintColor="#F5B04D" />
            <Text style={styles.label}>分享至朋友圈</Text>
          </Pressable>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: createDimmedOverlayStyle(0.5),
  card: { width: rpx(520), height: rpx(863), borderRadius: rpx(20), backgroundColor: '#fff', overflow: 'hidden' },
  header: { height: rpx(88), flexDirection: 'row' },
  half: { flex: 1, justifyContent: 'center', paddingHorizontal: rpx(20) },
  right: { alignItems: 'flex-end' },
  action: { fontSize: rpx(30), color: colors.orangeB },
  footer: { height: rpx(115), flexDirection: 'row', borderTopWidth: rpx(1), borderTopColor: '#D8D8D8' },
  target: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  divided: { borderLeftWidth: rpx(1), borderLeftColor: '#D8D8D8' },
  icon: { width: rpx(54), height: rpx(54) },
  label: { fontSize: rpx(22), lineHeight: rpx(30), color: '#999' },
})
