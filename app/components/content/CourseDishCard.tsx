import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { CountButton } from './CountButton'
import { type Homework, isHomeworkLiked } from './homework'

interface CourseDishCardProps {
  data: Homework
  /** Index in the two-column grid. The card's margins depend on it. */
  index: number
  like?(key: RowKey): void
  /** Title for a homework without any text. */
  defaultTitle?: string
  style?: StyleProp<ViewStyle>
}

/** A card for a student's homework (pictures of what they baked), for a grid with two columns. */
export function CourseDishCard({ data, index, like, defaultTitle, style }: CourseDishCardProps) {
  const isCommented = data.get('isComment') || data.get('teacherComment')?.get('coverSummary')
  const margins = { marginLeft: rpx(index % 2 ? 22 : 36), marginTop: index < 2 ? CARD_MARGIN : 0 }
  return (
    <Pressable style={[styles.card, margins, style]} onPress={() => page.go(data.get('link'))}>
      <ScaleImage
        image={data.get('dishImage') || data.get('coverImage')}
        width={CARD_WIDTH}
        scale={1}
        style={styles.cover}
      >
        {isCommented ? <Text style={styles.mark}>已点评</Text> : null}
      </ScaleImage>
      <Text numberOfLines={2} style={styles.title}>
        {data.get('dishTitle') || data.get('introduce') || data.get('title') || defaultTitle}
      </Text>
      <View style={styles.bottom}>
        <RoundImage image={data.get('clientImage')} width={rpx(40)} />
        <Text numberOfLines={1} style={styles.name}>
          {data.get('clientName')}
        </Text>
        <CountButton
          label="点赞"
          icon={isHomeworkLiked(data) ? images.new.likeActive : images.new.like}
          iconSize={rpx(38)}
          text={data.get('likeNum') || ''}
          isActive={isHomeworkLiked(data)}
          onPress={() => like?.(data.get('key'))}
        />
      </View>
    </Pressable>
  )
}

const CARD_WIDTH = rpx(328)
const CARD_MARGIN = rpx(36)

const styles = StyleSheet.create({
  card: { width: CARD_WIDTH, height: rpx(472), marginBottom: CARD_MARGIN, backgroundColor: '#fff', overflow: 'hidden' },
  cover: { borderRadius: rpx(4) },
  mark: {
    position: 'absolute',
    left: rpx(12),
    bottom: rpx(12),
    paddingHorizontal: rpx(12),
    paddingVertical: rpx(2),
    borderRadius: rpx(4),
    fontSize: rpx(20),
    color: colors.orangeB,
    backgroundColor: '#fff',
    overflow: 'hidden',
  },
  title: { height: rpx(68), marginTop: rpx(12), fontSize: rpx(26), lineHeight: rpx(34), color: colors.black31 },
  bottom: { flexDirection: 'row', alignItems: 'center', marginTop: rpx(10) },
  name: { flex: 1, marginHorizontal: rpx(10), fontSize: rpx(22), color: '#999' },
})
