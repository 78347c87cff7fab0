import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { ContentCellProps } from '@/components/content/contentItem'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { Text } from '@/core/style/Text'

const { width: screenWidth } = common.size

export const TribeVideoCell = ({ data }: ContentCellProps) => (
  <CoverCell data={data} height={screenWidth / 2}>
    <Text numberOfLines={1} style={styles.videoTitle}>
      {data.get('coverTitle')}
    </Text>
    <Text style={styles.note}>{`${data.get('clientName')}  ${data.get('visitNum') ?? 0}浏览`}</Text>
  </CoverCell>
)

export function TribeArticleCell({ data }: ContentCellProps) {
  const summary = data.get('coverSummary')?.trim()
  return (
    <CoverCell data={data} height={200}>
      <Text numberOfLines={summary ? 1 : 2} style={styles.articleTitle}>
        {data.get('coverTitle')}
      </Text>
      {summary ? (
        <Text numberOfLines={2} style={styles.summary}>
          {summary}
        </Text>
      ) : null}
      <Text style={styles.note}>{`#${data.get('createTime')?.slice(0, 10)}/${data.get('visitNum') ?? 0}浏览`}</Text>
    </CoverCell>
  )
}

const CoverCell = ({ data, height, children }: ContentCellProps & { height: number; children: ReactNode }) => (
  <Pressable style={styles.cell} onPress={() => page.go(data.get('link'))}>
    <ScaleImage image={data.get('coverImage')} width={screenWidth} scale={height / screenWidth}>
      <View style={styles.layer}>{children}</View>
    </ScaleImage>
  </Pressable>
)

const styles = StyleSheet.create({
  cell: { marginBottom: 10 },
  layer: { ...createDimmedOverlayStyle(0.3), paddingHorizontal: 20 },
  videoTitle: { fontSize: 20, fontWeight: 'bold', color: '#fff' },
  articleTitle: { fontSize: 19, lineHeight: 50, textAlign: 'center', color: '#fff' },
  summary: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: '#fff' },
  note: { marginTop: 10, fontSize: 12, color: '#fff' },
})
