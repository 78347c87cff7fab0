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

const FROM_SERVICE = 3

/** A message of the user with its answer, or one of the service. */
export function FeedbackCell({ data }: ListCellProps<Immutable<FeedbackEntry>>) {
  const isFromService = Number(data.get('type')) === FROM_SERVICE
  const description = data.get('description') ?? ''
  const reply = isFromService ? description : (data.get('comment') ?? '')
  return (
    <View style={styles.cell}>
      <Text style={styles.time}>{getInterval(data.get('createTime'))}</Text>
      {!isFromService && (
        <View style={[styles.row, styles.own]}>
          <Message text={description} isOwn />
          <RoundImage image={data.get('clientImage')} width={rpx(70)} />
        </View>
      )}
      {Boolean(reply.trim()) && (
        <View style={styles.row}>
          <RoundImage image={settings.shareLogo} width={rpx(70)} />
          <Message text={reply} />
        </View>
      )}
    </View>
  )
}

/** A picture, or a bubble that points to its writer. */
function Message({ text, isOwn }: { text: string; isOwn?: boolean }) {
  if (isImage(text)) return <PreviewImage {...PICTURE} image={text} style={styles.picture} />
  return (
    <View style={[styles.bubble, isOwn && styles.ownBubble]}>
      <View style={[styles.pointer, isOwn && styles.ownPointer]} />
      <Text style={styles.text}>{isOwn ? text : <Linked text={text} />}</Text>
    </View>
  )
}

/** Ends where an address does: at a blank, a Chinese letter or a Chinese stop. */
const ADDRESS = /(https?:\/\/[^\s\u3000-\u9fff\uff00-\uffef]+)/

/** The support's text with its links. */
const Linked = ({ text }: { text: string }) =>
  text.split(ADDRESS).map((part, i) =>
    i % 2 ? (
      <Text key={i} style={styles.link} onPress={() => page.go(part)}>
        {part}
      </Text>
    ) : (
      part
    ),
  )

const PICTURE = { width: rpx(490), maxSize: { width: rpx(490), height: rpx(700) }, watermark: false }
const POINTER = rpx(18)
const OWN = '#FFE1D8'

const styles = StyleSheet.create({
  cell: { paddingHorizontal: rpx(30), paddingBottom: rpx(30) },
  time: { marginTop: rpx(20), fontSize: rpx(24), textAlign: 'center', color: '#999' },
  row: { flexDirection: 'row', gap: rpx(24), marginTop: rpx(24) },
  own: { justifyContent: 'flex-end' },
  picture: { borderRadius: rpx(12) },
  bubble: { maxWidth: rpx(490), padding: rpx(20), borderRadius: rpx(12), backgroundColor: '#fff' },
  ownBubble: { backgroundColor: OWN },
  pointer: {
    position: 'absolute',
    top: rpx(26),
    left: -POINTER / 2,
    width: POINTER,
    height: POINTER,
    transform: [{ rotate: '45deg' }],
    backgroundColor: '#fff',
  },
  ownPointer: { left: 'auto', right: -POINTER / 2, backgroundColor: OWN },
  text: { fontSize: rpx(30), lineHeight: rpx(44), color: colors.black31 },
  link: { color: colors.blue },
})
