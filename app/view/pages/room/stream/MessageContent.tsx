import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PreviewImage } from '@/components/content/PreviewImage'
import { getSizeFromUri } from '@/core/image/imageUrl'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { AudioMessagePlayer } from '../media/AudioMessagePlayer'
import { LiveVideoPlayer } from '../media/LiveVideoPlayer'
import { type MessageRow, studentMessageTypes, textTypes } from '../messageList'

interface MessageContentProps {
  data: MessageRow
  onVoicePlayed(id: number): void
}

/** Width between the avatar and the buttons at the right edge of the screen. */
const CONTENT_WIDTH = common.size.width - 126
/** Pictures have this width. Tall ones are scaled down to this height. */
const MAX_PICTURE_SIZE = { width: CONTENT_WIDTH * 0.7, height: common.size.height / 2 }

export function MessageContent({ data, onVoicePlayed }: MessageContentProps) {
  const text = data.get('text') ?? ''
  switch (data.get('textType')) {
    case textTypes.text:
      return data.get('educationCourseStudentMessageId') ? <ReplyBubble data={data} /> : <TextBubble text={text} />
    case textTypes.picture:
      return (
        <PreviewImage
          image={text}
          // URLs from other servers don't contain the picture's size. Show these pictures as squares.
          scale={getSizeFromUri(text) ? undefined : 1}
          width={MAX_PICTURE_SIZE.width}
          maxSize={MAX_PICTURE_SIZE}
          watermark={false}
        />
      )
    case textTypes.voice:
      return <VoiceMessage data={data} onVoicePlayed={onVoicePlayed} />
    default:
      return (
        <LiveVideoPlayer
          uri={text}
          isIframe={data.get('textType') === textTypes.webPage}
          thumbnail={data.get('thumbnail')}
          width={CONTENT_WIDTH}
          scale={0.5625}
        />
      )
  }
}

const TextBubble = ({ text }: { text: string }) => (
  <Text selectable style={styles.bubble}>
    {text}
  </Text>
)

const ReplyBubble = ({ data }: { data: MessageRow }) => (
  <View style={[styles.bubble, styles.reply]}>
    <Text style={styles.student}>
      @{data.get('studentClientName')}
      {data.get('studentMessage')?.get('type') === studentMessageTypes.question && (
        <Text style={styles.question}> 问</Text>
      )}
      {'\n'}
      {data.get('studentText')}
    </Text>
    <Text style={styles.text}>回复：{data.get('text')}</Text>
  </View>
)

function VoiceMessage({ data, onVoicePlayed }: MessageContentProps) {
  const [duration, setDuration] = useState(0)
  const isHeard = data.get('messageClient')?.get('state') === 1
  return (
    <View style={styles.voice}>
      <AudioMessagePlayer
        uri={data.get('text') ?? ''}
        maxWidth={CONTENT_WIDTH - 55}
        onFirstPlay={() => onVoicePlayed(data.get('educationCourseTeacherMessageId') ?? 0)}
        onLoad={setDuration}
      />
      <View>
        <View style={[styles.dot, isHeard && styles.heard]} />
        <Text style={styles.length}>{Math.ceil(duration)}"</Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bubble: {
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 8,
    fontSize: 15,
    lineHeight: 22,
    backgroundColor: '#fff',
    overflow: 'hidden',
  },
  reply: { gap: 8 },
  student: { paddingLeft: 8, borderLeftWidth: 2, borderColor: '#ddd', fontSize: 13, lineHeight: 19, color: '#999' },
  question: { color: common.color.themeColor },
  text: { fontSize: 15, lineHeight: 22 },
  /** The padding keeps the message's menu button from covering the red dot of messages that haven't been played. */
  voice: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 18 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: '#FC578B' },
  heard: { backgroundColor: 'transparent' },
  length: { fontSize: 12, color: '#999' },
})
