import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { PreviewImage } from '@/components/content/PreviewImage'
import { getSizeFromUri } from '@/core/image/imageUrl'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { shortForNumber } from '@/core/util/shortForNumber'
import type { Recipe } from '../recipe'
import { AuthorRow } from './AuthorRow'

/** Returns the height/width ratio of the cover: the picture's own ratio, limited to what fits on a phone. */
function getCoverImageScale(image: string) {
  const size = getSizeFromUri(image)
  return size ? Math.min(Math.max(size.height / size.width, 560 / 750), 936 / 750) : 1
}

export const getCoverHeight = (recipe: Recipe) => rpx(750) * getCoverImageScale(recipe.get('image'))

interface RecipeIntroProps {
  recipe: Recipe
  visitNum: number
  scrollY: Animated.Value
  followAndUnFollow(): void
}

export function RecipeIntro({ recipe, visitNum, scrollY, followAndUnFollow }: RecipeIntroProps) {
  const collectNum = recipe.get('collectNum') ?? 0
  return (
    <View>
      <Animated.View style={createOverscrollStyle(scrollY, getCoverHeight(recipe))}>
        <PreviewImage
          image={recipe.get('image')}
          width={rpx(750)}
          scale={getCoverImageScale(recipe.get('image'))}
          watermark={false}
        />
        <DishCount recipe={recipe} />
      </Animated.View>
      <Text style={styles.title}>{recipe.get('coverTitle')}</Text>
      <Text style={styles.counts}>
        {collectNum > 0 && `${shortForNumber(collectNum)} 收藏 · `}
        {shortForNumber(visitNum)} 浏览
      </Text>
      <View style={styles.divider} />
      <AuthorRow recipe={recipe} followAndUnFollow={followAndUnFollow} />
      {recipe.get('coverSummary') ? <Text style={styles.summary}>{recipe.get('coverSummary')}</Text> : null}
    </View>
  )
}

/** Enlarges the cover while the user pulls the page down beyond its top, so that no gap appears above it. */
function createOverscrollStyle(scrollY: Animated.Value, height: number) {
  const whilePulled = (atFullHeight: number, atRest: number) =>
    scrollY.interpolate({
      inputRange: [-height, 0],
      outputRange: [atFullHeight, atRest],
      extrapolateRight: 'clamp',
    })
  return { transform: [{ translateY: whilePulled(-height / 2, 0) }, { scale: whilePulled(2, 1) }] }
}

/** Number of posts about what users have baked from the recipe ("dishes"), as a link to the page with these posts. */
function DishCount({ recipe }: { recipe: Recipe }) {
  const count = recipe.get('dish').get('count')
  if (!count) return null
  return (
    <Pressable
      accessibilityLabel="全部作业"
      style={styles.badge}
      onPress={() => page.go(`/allDish/${recipe.get('contentId')}`)}
    >
      <SignedImage source={pictures.homeworkIcon} style={styles.badgeIcon} tintColor="#fff" />
      <Text style={styles.badgeText}>{count}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: rpx(30),
    bottom: rpx(30),
    flexDirection: 'row',
    alignItems: 'center',
    height: rpx(54),
    paddingHorizontal: rpx(20),
    borderRadius: rpx(27),
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  badgeIcon: { width: rpx(32), height: rpx(32) },
  badgeText: { marginLeft: rpx(8), fontSize: rpx(26), color: '#fff' },
  title: {
    marginTop: rpx(36),
    marginHorizontal: rpx(30),
    fontSize: rpx(50),
    lineHeight: rpx(66),
    fontWeight: 'bold',
    color: colors.black31,
  },
  counts: { marginTop: rpx(12), marginHorizontal: rpx(30), fontSize: rpx(24), lineHeight: rpx(34), color: '#999' },
  divider: { height: 1 / common.pixelRatio, margin: rpx(30), backgroundColor: colors.grayB },
  summary: {
    marginTop: rpx(30),
    marginHorizontal: rpx(30),
    fontSize: rpx(30),
    lineHeight: rpx(50),
    color: colors.black31,
  },
})
