import { Asset } from 'expo-asset'
import { Image, type ImageLoadEventData, type ImageProps, type ImageSource } from 'expo-image'
import { type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { cutSize, getSizeFromUri, handleQiniuImage, type Size } from './imageUrl'
import { RetryingImage } from './RetryingImage'
import { genSignSource } from './signatures'

export interface ScaleImageProps extends Omit<ImageProps, 'source' | 'style'> {
  /** A URL, an image of the app (`require('….svg')`), or a source object of expo-image. */
  image?: string | number | ImageSource
  width?: number
  /** Height divided by width. Defaults to the aspect ratio of the image file. */
  scale?: number
  /** The image is scaled down until it fits into this size. */
  maxSize?: Size
  /** Whether the computed size overrides a size in `style`. By default `style` wins. */
  scaleMode?: boolean
  watermark?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

function getOriginalSize(image: ScaleImageProps['image']) {
  if (typeof image === 'string') return getSizeFromUri(image)
  // Images of the app are numbers on phones and objects in browsers.
  const { width, height } = image ? Asset.fromModule(image as number) : {}
  return width && height ? { width, height } : undefined
}

/** An image with the given width. Its height is known before it has loaded, so the layout doesn't jump. */
export function ScaleImage(props: ScaleImageProps) {
  const { image, width, scale, maxSize, scaleMode, watermark, style, children, onLoad, ...imageProps } = props
  const [isLoaded, setLoaded] = useState(false)

  const full = getOriginalSize(image)
  // The server uses a width of 1 to mark images that must not be shown.
  if (full?.width === 1) return <View />

  const ratio = scale || (full && full.height / full.width)
  const display = width && ratio ? { width, height: width * ratio } : undefined
  const size = display && maxSize ? cutSize(display, maxSize) : display
  const isWaiting = typeof image === 'string' && !isLoaded
  const box = [
    { backgroundColor: isWaiting ? common.color.backgroundColor : 'transparent' },
    scaleMode ? [style, size] : [size, style],
  ]

  const load = (event: ImageLoadEventData) => {
    onLoad?.(event)
    setLoaded(true)
  }
  const source = typeof image === 'string' ? () => genSignSource(handleQiniuImage(image, display ?? {})) : image
  const picture = { ...imageProps, source, onLoad: load }

  if (!children && !watermark) return <RetryingImage {...picture} style={box as ImageProps['style']} />
  return (
    <View style={[styles.clipped, box]}>
      <RetryingImage {...picture} style={StyleSheet.absoluteFill} />
      {children}
      {watermark && <Image source={pictures.watermark} style={styles.watermark} contentFit="contain" />}
    </View>
  )
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  watermark: { position: 'absolute', right: 10, bottom: 0, width: 40, height: 40 },
})
