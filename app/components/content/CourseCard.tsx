import { memo } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'

/**
 * The fields of a course that course cards use. The cover is in `image`, `coverImage`, `images` or `verticalImages`,
 * depending on the list.
 */
export interface CourseCardData {
  key: number | string
  link: string
  title: string
  /** Number of users who take the course. */
  buyNum?: number
  image?: string
  coverImage?: string
  images?: string[]
  verticalImages?: string[]
}

interface CourseCardProps {
  course: Immutable<CourseCardData>
  image?: string
  onPress?(link: string): void
}

export const CourseCard = memo(function CourseCard({ course, image, onPress }: CourseCardProps) {
  const buyNum = course.get('buyNum') ?? 0
  const open = () => {
    const link = course.get('link')
    page.go(link)
    onPress?.(link)
  }
  return (
    <Pressable style={styles.card} onPress={open}>
      <ScaleImage image={image} width={COURSE_CARD_WIDTH} scale={COVER_HEIGHT_RATIO} style={styles.cover}>
        <Text style={styles.learners}>{buyNum > 1000 ? '1000+' : buyNum}在学</Text>
      </ScaleImage>
      <Text numberOfLines={2} style={styles.title}>
        {course.get('title')}
      </Text>
    </Pressable>
  )
})

export const COURSE_CARD_WIDTH = rpx(328)
const COVER_HEIGHT_RATIO = 450 / 328
const TITLE_MARGIN = rpx(14)
const TITLE_LINE_HEIGHT = rpx(40)
/** Height of a card whose title has two lines. */
export const COURSE_CARD_HEIGHT = COURSE_CARD_WIDTH * COVER_HEIGHT_RATIO + TITLE_MARGIN + 2 * TITLE_LINE_HEIGHT

const styles = StyleSheet.create({
  card: { width: COURSE_CARD_WIDTH },
  cover: { borderRadius: rpx(12) },
  learners: {
    position: 'absolute',
    left: rpx(12),
    bottom: rpx(12),
    paddingHorizontal: rpx(12),
    paddingVertical: rpx(2),
    borderRadius: rpx(16),
    fontSize: rpx(20),
    color: colors.blackA,
    backgroundColor: '#fff',
    overflow: 'hidden',
  },
  title: {
    marginTop: TITLE_MARGIN,
    fontSize: rpx(28),
    lineHeight: TITLE_LINE_HEIGHT,
    fontWeight: 'bold',
    color: colors.black31,
  },
})
