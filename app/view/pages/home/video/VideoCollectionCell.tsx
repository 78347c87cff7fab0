import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'
import type { VideoCollectionRow } from './classifyVideoModel'
import { VideoCover, VisitCount } from './VideoCover'

export const VideoCollectionCell = ({ data }: ListCellProps<VideoCollectionRow>) => (
  <View style={styles.cell}>
    <SectionTitle title={data.get('title')} moreTitle="查看更多 >" moreLink={data.get('link')} />
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.videos}
    >
      {data.get('videos').map((video) => (
        <Pressable key={video.get('key')} style={styles.video} onPress={() => page.go(video.get('link'))}>
          <VideoCover image={video.get('coverImage')} width={VIDEO_WIDTH} scale={0.78} />
          <Text numberOfLines={1} style={styles.title}>
            {video.get('coverTitle')}
          </Text>
          <VisitCount count={video.get('visitNum')} />
        </Pressable>
      ))}
    </ScrollView>
  </View>
)

const VIDEO_WIDTH = 225

const styles = StyleSheet.create({
  cell: { marginBottom: 10, backgroundColor: '#fff' },
  strip: { height: 235, marginTop: 10 },
  videos: { gap: 10, paddingHorizontal: 15 },
  video: { width: VIDEO_WIDTH },
  title: { marginVertical: 5, fontSize: 14, lineHeight: 20, color: colors.black31 },
})
