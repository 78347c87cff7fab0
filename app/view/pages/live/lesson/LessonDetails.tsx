import { useMemo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Banner } from '@/components/content/Banner'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { createRecord, type Immutable } from '@/core/util/immutable'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { LessonFee } from '../LessonFee'

const { width } = common.size
const SIDE_MARGIN = 13

/** The page that explains how live lessons work. */
const HELP_PAGE_URL = '/notice/10048'

export function LessonDetails({ lesson }: { lesson: Immutable<LiveLesson> }) {
  const images = lesson.get('images')
  const slides = useMemo(() => images.map((image) => createRecord({ image })), [images])
  const card = lesson.get('card')
  return (
    <>
      {!slides.isEmpty() && (
        <Banner
          itemsData={slides}
          width={width}
          scale={2 / 3}
          style={styles.banner}
          imageStyle={styles.square}
          imageContainerStyle={styles.square}
        />
      )}
      <Text style={styles.title}>
        {lesson.get('title')}
        <Text style={styles.degree}>
          {'   '}
          {lesson.get('degreeTitle')}
        </Text>
      </Text>
      <View style={styles.row}>
        <Text style={styles.label}>课程费:</Text>
        <LessonFee lesson={lesson} />
        <Pressable accessibilityRole="button" style={styles.help} onPress={() => page.go(HELP_PAGE_URL)}>
          <Text style={styles.helpText}>Live?</Text>
        </Pressable>
      </View>
      <View style={[styles.row, styles.ruled]}>
        <View style={styles.time}>
          <Text style={styles.label}>开始时间：</Text>
          <Text style={styles.text}>{lesson.get('beginTime')?.slice(0, 'yyyy-MM-dd hh:mm'.length)}</Text>
        </View>
        <SignedImage source={pictures.studentsIcon} style={styles.icon} tintColor="#999" />
        <Text style={styles.label}>{lesson.get('buyNum')}人报名</Text>
      </View>
      <SectionHeading title="课程介绍:" />
      <Text style={[styles.text, styles.summary]}>{lesson.get('summary')}</Text>
      {Boolean(card) && (
        <>
          <SectionHeading title="老师介绍:" />
          <ScaleImage image={card} width={width - 2 * SIDE_MARGIN} style={styles.card} />
        </>
      )}
    </>
  )
}

export const SectionHeading = ({ title }: { title: string }) => (
  <View style={[styles.row, styles.ruled]}>
    <Text style={styles.heading}>{title}</Text>
  </View>
)

const styles = StyleSheet.create({
  banner: { marginTop: 0 },
  square: { borderRadius: 0 },
  title: {
    margin: SIDE_MARGIN,
    marginBottom: 6,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'bold',
    color: colors.black31,
  },
  degree: { fontSize: 13, fontWeight: 'normal', color: '#999' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, marginHorizontal: SIDE_MARGIN, paddingBottom: 12 },
  ruled: { paddingTop: 12, borderTopWidth: 1 / common.pixelRatio, borderColor: colors.grayB },
  label: { fontSize: 14, color: '#999' },
  help: {
    marginLeft: 'auto',
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: common.color.blueColor,
  },
  helpText: { fontSize: 12, color: common.color.blueColor },
  time: { flex: 1, gap: 4 },
  icon: { width: 18, height: 18 },
  heading: { fontSize: 15, fontWeight: 'bold', color: colors.black31 },
  text: { fontSize: 15, lineHeight: 24, color: colors.black31 },
  summary: { marginHorizontal: SIDE_MARGIN, marginBottom: 16 },
  card: { marginHorizontal: SIDE_MARGIN, marginBottom: 16, borderRadius: 8 },
})
