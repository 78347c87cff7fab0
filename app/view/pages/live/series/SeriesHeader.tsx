import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { MarkedSectionTitle } from '@/components/ui/MarkedSectionTitle'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { cutText } from '@/core/util/cutText'
import type { Immutable } from '@/core/util/immutable'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { FoldButton } from '../FoldButton'
import { LessonFee } from '../LessonFee'

interface SeriesHeaderProps {
  series: Immutable<LiveLesson>
  isOwner: boolean
  hasLessons: boolean
}

export function SeriesHeader({ series, isOwner, hasLessons }: SeriesHeaderProps) {
  const addLesson = () => page.go(`/live/create/lesson?seriesContentId=${series.get('educationCourseId')}`)
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <ScaleImage image={series.get('image')} width={150} scale={2 / 3} style={styles.cover} />
        <View style={styles.facts}>
          <Text numberOfLines={1} style={styles.title}>
            {series.get('title')}
          </Text>
          <View style={styles.fact}>
            <SignedImage source={pictures.studentsIcon} style={styles.icon} tintColor="#999" />
            <Text style={styles.label}>：{series.get('buyNum')}人</Text>
          </View>
          <View style={styles.fact}>
            <Text style={styles.label}>专题课程费：</Text>
            <LessonFee lesson={series} />
          </View>
        </View>
      </View>
      <MarkedSectionTitle title="课程介绍" style={styles.heading} />
      <FoldableSummary text={series.get('summary') ?? ''} />
      {isOwner && <FilledButton title="新建课程" icon={pictures.navAddIcon} style={styles.add} onPress={addLesson} />}
      {hasLessons && <MarkedSectionTitle title="直播课程" style={styles.heading} />}
    </View>
  )
}

const FOLDED_TEXT_LENGTH = 60

function FoldableSummary({ text }: { text: string }) {
  const [isFolded, setFolded] = useState(true)
  const isLong = text.length > FOLDED_TEXT_LENGTH
  return (
    <>
      <Text style={styles.summary}>{isLong && isFolded ? `${cutText(text, FOLDED_TEXT_LENGTH)}...` : text}</Text>
      {isLong && <FoldButton isFolded={isFolded} onPress={() => setFolded(!isFolded)} />}
    </>
  )
}

const styles = StyleSheet.create({
  header: { marginBottom: 15 },
  row: { flexDirection: 'row', gap: 12 },
  cover: { borderRadius: 8 },
  facts: { flex: 1, justifyContent: 'space-between', paddingVertical: 4 },
  title: { fontSize: 17, fontWeight: 'bold', color: colors.black31 },
  fact: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  label: { fontSize: 13, color: '#999' },
  heading: { marginHorizontal: 0 },
  summary: { marginTop: 10, fontSize: 13, lineHeight: 21, color: common.color.lightgrayFontColor },
  icon: { width: 20, height: 20 },
  add: { marginTop: 20, marginHorizontal: 0, backgroundColor: common.color.blueColor },
})
