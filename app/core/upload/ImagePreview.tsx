import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useState } from 'react'
import { StatusBar, StyleSheet, TouchableOpacity, View } from 'react-native'
import { LoadingView } from '@/core/dialog/LoadingView'
import { TopTip } from '@/core/dialog/TopTip'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { message } from '@/core/util/message'
import { oneAtATime } from '@/core/util/oneAtATime'
import { downloadImage } from './downloadImage'
import type { PictureViewer } from './PictureViewer'

export interface ImagePreviewProps extends OverlayProps {
  imageUrls: readonly { url: string }[]
  /** Index of the picture that is shown first. */
  index: number
  showDownload?: boolean
}

export function ImagePreview({ imageUrls, index: start, showDownload, _viewNode }: ImagePreviewProps) {
  const [index, setIndex] = useState(start)
  const [tip, setTip] = useState('')
  const close = () => overlays.hideView(_viewNode)
  const Viewer = useLazyViewer(close)

  const [save] = useState(() =>
    oneAtATime(async (picture?: { url: string }) => {
      if (!picture) return
      setTip('下载中...')
      try {
        await downloadImage(picture.url, setTip)
        setTip('保存图片成功')
      } catch {
        setTip('下载失败')
      }
    }),
  )

  return (
    <View style={styles.screen}>
      <StatusBar backgroundColor="black" barStyle="light-content" />
      {Viewer ? (
        <Viewer urls={imageUrls.map(({ url }) => url)} index={index} onChange={setIndex} onClose={close} />
      ) : (
        <LoadingView style={styles.loading} />
      )}
      {imageUrls.length > 1 && <PageDots count={imageUrls.length} index={index} />}
      {showDownload && (
        <TouchableOpacity accessibilityLabel="保存图片" style={styles.download} onPress={() => save(imageUrls[index])}>
          <Image source={pictures.downloadIcon} style={styles.downloadIcon} tintColor="#fff" />
        </TouchableOpacity>
      )}
      {tip !== '' && <TopTip key={tip} text={tip} onHide={() => setTip('')} />}
    </View>
  )
}

/**
 * Lazy-loads the picture viewer, to keep its large gesture library out of the startup bundle. Returns undefined until
 * it has loaded.
 */
function useLazyViewer(onFail: () => void) {
  const [Viewer, setViewer] = useState<typeof PictureViewer>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: loads once
  useEffect(() => {
    import('./gestureViews').then(
      (module) => setViewer(() => module.PictureViewer),
      () => message('图片加载失败，请重试', onFail),
    )
  }, [])
  return Viewer
}

const PageDots = ({ count, index }: { count: number; index: number }) => (
  <LinearGradient colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.25)', 'rgba(0,0,0,0.5)']} style={styles.dots}>
    {Array.from({ length: count }, (_, i) => (
      <View key={i} style={[styles.dot, i === index && styles.currentDot]} />
    ))}
  </LinearGradient>
)

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000', overflow: 'hidden' },
  loading: { backgroundColor: 'transparent' },
  dots: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: rpx(120) + common.bottomSpace,
    paddingBottom: rpx(40) + common.bottomSpace,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  dot: {
    width: rpx(14),
    height: rpx(14),
    borderRadius: rpx(7),
    marginHorizontal: rpx(9),
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  currentDot: { backgroundColor: 'rgba(255,255,255,0.8)' },
  download: { position: 'absolute', right: rpx(40), bottom: rpx(40) + common.bottomSpace },
  downloadIcon: { width: rpx(54), height: rpx(54) },
})
