import { Fragment } from 'react'
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { settings } from '@/core/settings'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { emojiPictureNames } from './emojiPictureNames'

type EmojiName = keyof typeof emojiPictureNames

const EMOJI_CODE_PATTERN = new RegExp(`\\[(${Object.keys(emojiPictureNames).join('|')})\\]`)

/**
 * Splits a text at its emoji codes. Every second part is the name of an emoji: "好[微笑]吃" returns
 * ["好", "微笑", "吃"].
 */
export const splitAtEmojiCodes = (text: string) => text.split(EMOJI_CODE_PATTERN)

/** Text written by a user. Emoji codes such as [微笑] are rendered as pictures. */
export const EmojiText = ({ value = '', style }: { value?: string; style?: StyleProp<TextStyle> }) => (
  <Text style={style}>
    {splitAtEmojiCodes(value).map((part, index) =>
      index % 2 ? (
        <ScaleImage key={index} image={getEmojiUrl(part as EmojiName)} width={rpx(40)} scale={1} style={styles.face} />
      ) : (
        <Fragment key={index}>{part}</Fragment>
      ),
    )}
  </Text>
)

const getEmojiUrl = (emojiName: EmojiName) => `${settings.imageUrl}/icon.${emojiPictureNames[emojiName]}?50X50`

const styles = StyleSheet.create({
  // With "flex-end", browsers place the picture's bottom edge on the baseline of the text, as phones always do. The
  // translation then centers the picture vertically on the line of text.
  face: { justifyContent: 'flex-end', transform: [{ translateY: rpx(8) }] },
})
