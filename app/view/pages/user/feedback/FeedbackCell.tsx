import { StyleSheet, View } from 'react-native'
import { PreviewImage } from '@/components/content/PreviewImage'
import type { ListCellProps } from '@/components/ui/ListView'
import { RoundImage } from '@/components/ui/RoundImage'
import { page } from '@/core/page/page'
import { settings } from '@/core/settings'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { getInterval } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { type FeedbackEntry, isImage } from './feedbackModel'

const SUPPORT_MESSAGE_TYPE = 3

/** A message from the user with the reply from customer support, or a message that support has sent by itself. */
export function FeedbackCell({ data }: ListCellProps<Immutable<FeedbackEntry>>) {
  const isFromSupport = data.get('type') === SUPPORT_MESSAGE_TYPE
  const description = data.get('description') ?? ''
  const reply = isFromSupport ? description : (data.get('comment') ?? '')
  return (
    <View style={styles.cell}>
      <Text style={styles.time}>{getInterval(data.get('createTime'))}</Text>
      {!isFromSupport && (
        <View style={[styles.row, styles.own]}>
          <MessageBubble text={description} isOwn />
          <RoundImage image={data.get('clientImage')} width={rpx(70)} />
        </View>
      )}
      {Boolean(reply.trim()) && (
        <View style={styles.row}>
          <RoundImage image={settings.shareLogo} width={rpx(70)} />
          <MessageBubble text={reply} />
        </View>
      )}
    </View>
  )
}

function MessageBubble({ text, isOwn }: { text: string; isOwn?: boolean }) {
  if (isImage(text)) return <PreviewImage {...PREVIEW_IMAGE_PROPS} image={text} style={styles.picture} />
  return (
    <View style={[styles.bubble, isOwn && styles.ownBubble]}>
      <View style={[styles.pointer, isOwn && styles.ownPointer]} />
      <Text style={styles.text}>{isOwn ? text : <TextWithLinks text={text} />}</Text>
    </View>
  )
}

/** Matches a URL. It ends at white space, a Chinese character or Chinese punctuation. */
const URL_PATTERN = /(https?:\/\/[^\s\u3000-\u9fff\uff00-\uffef]+)/

const TextWithLinks = ({ text }: { text: string }) =>
  text.split(URL_PATTERN).map((part, i) =>
    i % 2 ? (
      <Text key={i} style={styles.link} onPress={() => page.go(part)}>
        {part}
      </Text>
    ) : (
      part
    ),
  )

const PREVIEW_IMAGE_PROPS = { width: rpx(490), maxSize: { width: rpx(490), height: rpx(700) }, watermark: false }
const BUBBLE_POINTER_SIZE = rpx(18)
const OWN_BUBBLE_COLOR = '#FFE1D8'

const styles = StyleSheet.create({
  cell: { paddingHorizontal: rpx(30), paddingBottom: rpx(30) },
  time: { marginTop: rpx(20), fontSize: rpx(24), textAlign: 'center', color: '#999' },
  row: { flexDirection: 'row', gap: rpx(24), marginTop: rpx(24) },
  own: { justifyContent: 'flex-end' },
  picture: { borderRadius: rpx(12) },
  bubble: { maxWidth: rpx(490), padding: rpx(20), borderRadius: rpx(12), backgroundColor: '#fff' },
  ownBubble: { backgroundColor: OWN_BUBBLE_COLOR },
  pointer: {
    position: 'absolute',
    top: rpx(26),
    left: -BUBBLE_POINTER_SIZE / 2,
    width: BUBBLE_POINTER_SIZE,
    height: BUBBLE_POINTER_SIZE,
    transform: [{ rotate: '45deg' }],
    backgroundColor: '#fff',
  },
  ownPointer: { left: 'auto', right: -BUBBLE_POINTER_SIZE / 2, backgroundColor: OWN_BUBBLE_COLOR },
  text: { fontSize: rpx(30), lineHeight: rpx(44), color: colors.black31 },
  link: { color: colors.blue },
})
