import { Fragment } from 'react'
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { settings } from '@/core/settings'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { faces } from './faces'

type Face = keyof typeof faces

const FACE = new RegExp(`\\[(${Object.keys(faces).join('|')})\\]`)

/** Splits a text at its faces: every second part is the name of one. */
export const splitFaces = (text: string) => text.split(FACE)

/** What people wrote, with pictures in place of faces such as [微笑]. */
export const EmojiText = ({ value = '', style }: { value?: string; style?: StyleProp<TextStyle> }) => (
  <Text style={style}>
    {splitFaces(value).map((part, index) =>
      index % 2 ? (
        <ScaleImage key={index} image={addressOf(part as Face)} width={rpx(40)} scale={1} style={styles.face} />
      ) : (
        <Fragment key={index}>{part}</Fragment>
      ),
    )}
  </Text>
)

const addressOf = (face: Face) => `${settings.imageUrl}/icon.${faces[face]}?50X50`

const styles = StyleSheet.create({
  // At its end the box has its baseline at the bottom in a browser too; the shift centres the face beside the words.
  face: { justifyContent: 'flex-end', transform: [{ translateY: rpx(8) }] },
})
