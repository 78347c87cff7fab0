import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

export interface HomeRecommendCellProps {
  type: keyof typeof detailComponentsByType
  link: string
  coverImage?: string
  title?: string
  /** Only shown for recipes and articles. */
  subTitle?: string
  clientName?: string
  clientImage?: string
  collectNum?: number
  /** Number of users who take the course. Only for courses. */
  buyNum?: number
  /** Number of recipes in the collection. Only for collections. */
  recipeNum?: number
}

type DetailsProps = Omit<HomeRecommendCellProps, 'type'>

/**
 * A card in the home feed. Its props are plain values instead of a record, so that `memo` can skip re-rendering when
 * none of them has changed.
 */
export const HomeRecommendCell = memo(function HomeRecommendCell({ type, ...content }: HomeRecommendCellProps) {
  const { link, coverImage, title, subTitle } = content
  const Details = detailComponentsByType[type]
  return (
    <Pressable style={styles.card} onPress={() => page.go(link)}>
      <ScaleImage image={coverImage} width={CARD_WIDTH} scale={254 / 339} />
      <View style={styles.titleBlock}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
          {type === 'recipe' && subTitle ? `  ${subTitle}` : ''}
        </Text>
      </View>
      <View style={styles.details}>
        <Details {...content} />
      </View>
    </Pressable>
  )
})

const detailComponentsByType = {
  recipe: ({ clientImage, clientName, collectNum }: DetailsProps) => (
    <>
      <RoundImage image={clientImage} width={rpx(32)} />
      <Text numberOfLines={1} style={styles.name}>
        {clientName}
      </Text>
      <CollectCount count={collectNum} />
    </>
  ),
  lesson: ({ buyNum = 0 }: DetailsProps) => (
    <>
      <Text style={[styles.badge, styles.filled]}>视频课程</Text>
      <Text style={styles.learners}>{buyNum > 1000 ? '1000+' : buyNum}人在学习</Text>
    </>
  ),
  collection: ({ recipeNum = 0, collectNum }: DetailsProps) => (
    <>
      <Text style={styles.badge}>食单</Text>
      <Text style={styles.name}>共{recipeNum}个食谱</Text>
      <CollectCount count={collectNum} />
    </>
  ),
  article: ({ subTitle }: DetailsProps) => (
    <>
      <Text style={styles.badge}>知识贴</Text>
      <Text numberOfLines={1} style={styles.name}>
        {subTitle}
      </Text>
    </>
  ),
}

/** The smallest number of favorites that a card shows. Smaller numbers would make the content look unpopular. */
const MIN_SHOWN_COLLECT_COUNT = 100

function CollectCount({ count = 0 }) {
  if (count < MIN_SHOWN_COLLECT_COUNT) return null
  return (
    <>
      <SignedImage source={pictures.collectIcon} style={styles.collectIcon} tintColor="#999" />
      <Text style={styles.collects}>{shortForNumber(count)}</Text>
    </>
  )
}

const shortForNumber = (count: number) => (count > 10_000 ? `${(count / 10_000).toFixed(1)}W` : count)

const CARD_WIDTH = rpx(339)
const CARD_HEIGHT = rpx(406)
const CARD_MARGIN = rpx(12)
export const FEED_ROW_HEIGHT = CARD_HEIGHT + 2 * CARD_MARGIN

const CARD_PADDING = rpx(16)
const detailTextStyle = { fontSize: rpx(22), lineHeight: rpx(32) }

const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    height: CARD_HEIGHT,
    margin: CARD_MARGIN,
    borderRadius: rpx(10),
    backgroundColor: '#fff',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.04)',
    overflow: 'hidden',
    ...common.shadowStyle,
  },
  titleBlock: { minHeight: rpx(66), marginTop: rpx(14), marginHorizontal: CARD_PADDING },
  title: { fontSize: rpx(26), lineHeight: rpx(32), color: colors.black31 },
  details: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: CARD_PADDING },
  name: { ...detailTextStyle, flex: 1, marginLeft: rpx(8), color: '#999' },
  collectIcon: { width: rpx(26), height: rpx(26) },
  collects: { ...detailTextStyle, marginLeft: rpx(4), color: '#999' },
  learners: { ...detailTextStyle, marginLeft: rpx(8), color: '#f66a56' },
  badge: {
    paddingHorizontal: rpx(8),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.orangeB,
    borderRadius: rpx(4),
    fontSize: rpx(20),
    lineHeight: rpx(30),
    color: colors.orangeB,
  },
  filled: { borderColor: '#f66a56', backgroundColor: '#f66a56', color: '#fff' },
})
