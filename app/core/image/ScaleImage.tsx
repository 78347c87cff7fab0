import { Asset } from 'expo-asset'
import { Image, type ImageLoadEventData, type ImageProps, type ImageSource } from 'expo-image'
import { type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { cutSize, getSizeFromUri, handleQiniuImage, type Size } from './imageUrl'
import { Picture } from './Picture'
import { genSignSource } from './signatures'

export interface ScaleImageProps extends Omit<ImageProps, 'source' | 'style'> {
  /** An address, a picture of the app, or a source record. */
  image?: string | number | ImageSource
  width?: number
  /** Height by width; the picture's own shape when absent. */
  scale?: number
  /** The picture shrinks until it fits into this. */
  maxSize?: Size
  /** Lets the computed size win over a size in `style`. */
  scaleMode?: boolean
  watermark?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

function fullSize(image: ScaleImageProps['image']) {
  if (typeof image === 'string') return getSizeFromUri(image)
  // A picture of the app is a number on the phone and a record in the browser.
  const { width, height } = image ? Asset.fromModule(image as number) : {}
  return width && height ? { width, height } : undefined
}

/** A picture as wide as asked for, whose height is known before it has loaded. */
export function ScaleImage(props: ScaleImageProps) {
  const { image, width, scale, maxSize, scaleMode, watermark, style, children, onLoad, ...imageProps } = props
  const [isLoaded, setLoaded] = useState(false)

  const full = fullSize(image)
  // The service gives a picture that shall not be seen the width 1.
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
  const source = typeof image === 'string' ? genSignSource(handleQiniuImage(image, display ?? {})) : image
  const picture = { ...imageProps, source, onLoad: load }

  if (!children && !watermark) return <Picture {...picture} style={box as ImageProps['style']} />
  return (
    <View style={[styles.clipped, box]}>
      <Picture {...picture} style={StyleSheet.absoluteFill} />
      {children}
      {watermark && <Image source={pictures.watermark} style={styles.watermark} contentFit="contain" />}
    </View>
  )
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  watermark: { position: 'absolute', right: 10, bottom: 0, width: 40, height: 40 },
})
