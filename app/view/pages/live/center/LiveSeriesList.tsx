import type { List } from 'immutable'
import { useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { getLiveLessonLink } from '@/components/content/getCourseLink'
import { MarkedSectionTitle } from '@/components/ui/MarkedSectionTitle'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { getInterval } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { FoldButton } from '../FoldButton'
import type { LiveSeriesRow } from './classroom'

const FOLDED_ROW_COUNT = 2

export function LiveSeriesList({ itemsData }: { itemsData: List<Immutable<LiveSeriesRow>> }) {
  const [isFolded, setFolded] = useState(true)
  if (itemsData.isEmpty()) return null
  return (
    <>
      <MarkedSectionTitle title="系列课程" />
      {(isFolded ? itemsData.take(FOLDED_ROW_COUNT) : itemsData).map((series, index) => (
        <SeriesRow key={series.get('educationCourseId')} series={series} isFirst={index === 0} />
      ))}
      {itemsData.size > FOLDED_ROW_COUNT && <FoldButton isFolded={isFolded} onPress={() => setFolded(!isFolded)} />}
    </>
  )
}

function SeriesRow({ series, isFirst }: { series: Immutable<LiveSeriesRow>; isFirst: boolean }) {
  const link = getLiveLessonLink({
    educationCourseId: series.get('educationCourseId'),
    type: EducationCourseTypeEnum.SERIES,
  })
  const [newest, degree] = [series.get('courseTitle'), series.get('degreeTitle')]
  return (
    <TouchableOpacity style={[styles.row, !isFirst && styles.ruled]} onPress={() => page.go(link)}>
      <ScaleImage image={series.get('image')} width={150} scale={2 / 3} style={styles.cover} />
      <View style={styles.facts}>
        <Text numberOfLines={1} style={styles.title}>
          {series.get('title')}
        </Text>
        <View style={styles.newest}>
          {newest ? (
            <>
              <Text style={styles.tag}>最新</Text>
              <Text numberOfLines={1} style={styles.newestTitle}>
                {newest}
              </Text>
            </>
          ) : null}
        </View>
        <Text style={styles.detail}>
          {degree ? `${degree} / ` : ''}
          {getInterval(series.get('createTime'))}
        </Text>
      </View>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginHorizontal: 13, paddingVertical: 12 },
  ruled: { borderTopWidth: 1 / common.pixelRatio, borderTopColor: colors.grayB },
  cover: { borderRadius: 8 },
  facts: { flex: 1, justifyContent: 'space-between', paddingVertical: 6 },
  title: { fontSize: 16, fontWeight: 'bold', color: colors.black31 },
  newest: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 20 },
  tag: { paddingHorizontal: 5, fontSize: 11, lineHeight: 18, color: '#fff', backgroundColor: '#000' },
  newestTitle: { flex: 1, fontSize: 13, color: common.color.grayFontColor },
  detail: { fontSize: 12, color: '#999' },
})
