import { ActivityIndicator, StyleSheet, TouchableOpacity, View } from 'react-native'
import type { LoadingOrErrorProps } from '@/components/ui/Loading'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { withLoading } from '@/core/page/loading'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { downloadImage } from '@/core/upload/downloadImage'
import { message } from '@/core/util/message'
import { wechat } from '@/platform/wechat'

const setupSteps = [
  '保存下面的二维码到相册',
  '在微信“扫一扫”里打开相册，选择二维码',
  '关注服务号，导师回复和课程更新会发到你的微信',
]

interface WechatMessagesSetupProps {
  qrCodeUrl?: string
  loading: LoadingOrErrorProps
}

/** Saves the QR code to the photo gallery, then opens WeChat's scanner, which can read it from there. */
async function saveAndScanQrCode(qrCodeUrl: string) {
  try {
    await withLoading(downloadImage(qrCodeUrl))
    wechat.openQrScan()
  } catch (error) {
    console.warn(error)
    message('下载失败')
  }
}

/**
 * Explains how to get the app's messages in WeChat: by scanning a QR code, which binds the user's account to the app's
 * official account there.
 */
export const WechatMessagesSetup = ({ qrCodeUrl, loading }: WechatMessagesSetupProps) => (
  <View style={styles.page}>
    <NavBar
      title="开通服务号"
      left={{ type: 'back', imageStyle: styles.back }}
      style={styles.bar}
      titleStyle={styles.white}
    />
    <PageScrollView bounces={false} contentContainerStyle={styles.content}>
      <View style={styles.hero}>
        <SignedImage source={pictures.serviceAccount} style={styles.picture} />
      </View>
      {setupSteps.map((step, index) => (
        <View key={step} style={styles.step}>
          <Text style={styles.number}>{index + 1}</Text>
          <Text style={styles.text}>{step}</Text>
        </View>
      ))}
      {qrCodeUrl ? (
        <ScaleImage image={qrCodeUrl} width={rpx(200)} style={styles.code} />
      ) : (
        <TouchableOpacity style={[styles.code, styles.noCode]} disabled={!loading.hasFailed} onPress={loading.onRetry}>
          {loading.hasFailed ? <Text style={styles.text}>刷新</Text> : <ActivityIndicator color={colors.wechat} />}
        </TouchableOpacity>
      )}
      <TouchableOpacity
        style={[styles.save, !qrCodeUrl && styles.inactive]}
        disabled={!qrCodeUrl}
        onPress={() => qrCodeUrl && saveAndScanQrCode(qrCodeUrl)}
      >
        <Text style={styles.saveTitle}>保存二维码到相册</Text>
        <SignedImage source={pictures.downloadIcon} style={styles.saveIcon} />
      </TouchableOpacity>
    </PageScrollView>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  bar: { backgroundColor: colors.wechat },
  back: { tintColor: '#fff' },
  white: { color: '#fff' },
  content: { paddingBottom: rpx(40) },
  hero: {
    alignItems: 'center',
    marginBottom: rpx(50),
    paddingTop: rpx(30),
    paddingBottom: rpx(60),
    backgroundColor: colors.wechat,
  },
  picture: { width: rpx(560), height: rpx(400) },
  step: { flexDirection: 'row', marginHorizontal: rpx(60), marginBottom: rpx(24) },
  number: {
    flexShrink: 0,
    width: rpx(44),
    height: rpx(44),
    marginRight: rpx(20),
    borderRadius: rpx(22),
    overflow: 'hidden',
    fontSize: rpx(26),
    lineHeight: rpx(44),
    textAlign: 'center',
    color: '#fff',
    backgroundColor: colors.wechat,
  },
  text: { flexShrink: 1, fontSize: rpx(28), lineHeight: rpx(44), color: colors.blackA },
  code: { alignSelf: 'center', width: rpx(200), height: rpx(200), marginVertical: rpx(40) },
  noCode: { alignItems: 'center', justifyContent: 'center', backgroundColor: common.color.backgroundColor },
  save: {
    flexDirection: 'row',
    height: rpx(80),
    marginHorizontal: rpx(36),
    borderRadius: rpx(4),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.wechat,
  },
  inactive: { opacity: 0.5 },
  saveTitle: { fontSize: rpx(30), fontWeight: 'bold', color: '#fff' },
  saveIcon: { width: rpx(54), height: rpx(54), marginLeft: rpx(10), tintColor: '#fff' },
})
