import { Pressable, StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { VideoDetail } from '../homeTypes'

interface VideoInformationProps {
  video: Immutable<Partial<VideoDetail>>
  commentCount: number
  openComments(): void
}

export const VideoInformation = ({ video, commentCount, openComments }: VideoInformationProps) => (
  <View style={styles.block}>
    <Text style={styles.title}>{video.get('coverTitle')}</Text>
    <Text style={styles.details}>
      #{video.get('clientName')}/{video.get('length')}/{video.get('visitNum')}播放
    </Text>
    <View style={styles.line} />
    <Text style={styles.summary}>{video.get('coverSummary')}</Text>
    <Pressable accessibilityRole="button" accessibilityLabel="评论" style={styles.comments} onPress={openComments}>
      <SignedImage source={pictures.comment} style={styles.icon} />
      <Text style={styles.details}>{commentCount || ''}</Text>
    </Pressable>
  </View>
)

const styles = StyleSheet.create({
  block: { gap: 10, padding: 15, backgroundColor: '#fff' },
  title: { fontSize: 18, lineHeight: 26, fontWeight: 'bold', color: colors.black31 },
  details: { fontSize: 13, lineHeight: 18, color: '#999' },
  line: { height: 1 / common.pixelRatio, backgroundColor: colors.grayB },
  summary: { fontSize: 14, lineHeight: 22, color: colors.black31 },
  comments: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
  icon: { width: 24, height: 24 },
})
