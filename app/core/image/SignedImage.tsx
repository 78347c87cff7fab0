import type { ImageProps } from 'expo-image'
import { memo } from 'react'
import { type ImageStyle, StyleSheet } from 'react-native'
import { RetryingImage } from './RetryingImage'
import { genSignSource } from './signatures'

/**
 * Image component for icons and for images of a known size. Signs requests to the app's own image servers, which
 * require a signature.
 */
export const SignedImage = memo(function SignedImage({ source, style, ...props }: ImageProps) {
  const { tintColor, ...imageStyle }: ImageStyle = StyleSheet.flatten(style) ?? {}
  const uri = source && typeof source === 'object' && 'uri' in source ? source.uri : undefined
  return (
    <RetryingImage
      tintColor={tintColor as string}
      {...props}
      style={imageStyle}
      source={typeof uri === 'string' ? () => genSignSource(uri) : source}
    />
  )
})
