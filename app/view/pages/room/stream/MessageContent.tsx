import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PreviewImage } from '@/components/content/PreviewImage'
import { getSizeFromUri } from '@/core/image/imageUrl'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { AudioMessagePlayer } from '../media/AudioMessagePlayer'
import { LiveVideoPlayer } from '../media/LiveVideoPlayer'
import type { LiveRow } from '../messageList'

interface MessageContentProps {
  data: LiveRow
  /** The user has played the voice message. */
  hear(id: number): void
}

/** Between the avatar and the buttons at the screen's edge. */
const WIDTH = common.size.width - 126
/** The largest one. A tall picture is seen whole. */
const PICTURE = { width: WIDTH * 0.7, height: common.size.height / 2 }

/** What a message says or shows, by its kind. */
export function MessageContent({ data, hear }: MessageContentProps) {
  const text = data.get('text') ?? ''
  switch (Number(data.get('textType'))) {
    case 1:
      return data.get('educationCourseStudentMessageId') ? <Reply data={data} /> : <Bubble text={text} />
    case 3:
      return (
        <PreviewImage
          image={text}
          // Pictures from elsewhere don't tell their size.
          scale={getSizeFromUri(text) ? undefined : 1}
          width={PICTURE.width}
          maxSize={PICTURE}
          watermark={false}
        />
      )
    case 4:
      return <Voice data={data} hear={hear} />
    default:
      return (
        <LiveVideoPlayer
          uri={text}
          isIframe={Number(data.get('textType')) === 5}
          thumbnail={data.get('thumbnail')}
          width={WIDTH}
          scale={0.5625}
        />
      )
  }
}

const Bubble = ({ text }: { text: string }) => (
  <Text selectable style={styles.bubble}>
    {text}
  </Text>
)

const QUESTION = 2

const Reply = ({ data }: { data: LiveRow }) => (
  <View style={[styles.bubble, styles.reply]}>
    <Text style={styles.student}>
      @{data.get('studentClientName')}
      {data.get('studentMessage')?.get('type') === QUESTION && <Text style={styles.question}> 问</Text>}
      {'\n'}
      {data.get('studentText')}
    </Text>
    <Text style={styles.text}>回复：{data.get('text')}</Text>
  </View>
)

function Voice({ data, hear }: MessageContentProps) {
  const [duration, setDuration] = useState(0)
  const isHeard = data.get('messageClient')?.get('state') === 1
  return (
    <View style={styles.voice}>
      <AudioMessagePlayer
        uri={data.get('text') ?? ''}
        maxWidth={WIDTH - 55}
        read={() => hear(data.get('educationCourseTeacherMessageId') ?? 0)}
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
  /** The button at the corner leaves the dot free. */
  voice: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 18 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: '#FC578B' },
  heard: { backgroundColor: 'transparent' },
  length: { fontSize: 12, color: '#999' },
})
