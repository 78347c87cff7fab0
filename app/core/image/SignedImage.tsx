import type { ImageProps } from 'expo-image'
import { memo } from 'react'
import { type ImageStyle, StyleSheet } from 'react-native'
import { Picture } from './Picture'
import { genSignSource } from './signatures'

/** The image view for icons and pictures of a known size. Pictures of the service are signed. */
export const SignedImage = memo(function SignedImage({ source, style, ...props }: ImageProps) {
  const { tintColor, ...imageStyle }: ImageStyle = StyleSheet.flatten(style) ?? {}
  const uri = source && typeof source === 'object' && 'uri' in source ? source.uri : undefined
  return (
    <Picture
      tintColor={tintColor as string}
      {...props}
      style={imageStyle}
      source={typeof uri === 'string' ? genSignSource(uri) : source}
    />
  )
})
