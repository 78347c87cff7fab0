import { StyleSheet, View } from 'react-native'
import { AuthorLine } from '@/components/content/AuthorLine'
import { FollowButton } from '@/components/content/FollowButton'
import { ImageGrid } from '@/components/content/ImageGrid'
import { RecipeRefRow } from '@/components/content/RecipeRefRow'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Dish } from '@/view/shared/dishModel'

interface DishHeaderProps {
  dish: Dish
  /** Whether to show the dish as a contest entry, without the recipe that it was made from. */
  isContest: boolean
  follow(): void
}

/** Header of a dish's screen: the author, text and pictures, and a link to the recipe that the dish was made from. */
export function DishHeader({ dish, isContest, follow }: DishHeaderProps) {
  const text = dish.get('introduce') || dish.get('coverSummary')
  const recipeId = dish.get('parentContentId')
  const recipe = dish.get('recipe')
  return (
    <View style={styles.header}>
      <AuthorLine data={dish}>
        <FollowButton
          clientId={dish.get('clientId')}
          isFollow={dish.get('visitClient')?.get('isFollow')}
          style={styles.follow}
          onPress={follow}
        />
      </AuthorLine>
      {text ? <Text style={styles.text}>{text}</Text> : null}
      <ImageGrid
        itemsData={dish.get('image')}
        cellWidth={rpx(678)}
        singleImageScale="auto"
        fullWidthOfTwo
        style={styles.pictures}
      />
      {!isContest && recipeId && recipe?.get('title') && recipe.get('image') ? (
        <RecipeRefRow
          image={recipe.get('image')}
          title={recipe.get('title')}
          clientName={recipe.get('clientName')}
          onPress={() => page.go(`/recipe/${recipeId}`)}
          style={styles.recipe}
        />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    paddingVertical: rpx(30),
    paddingHorizontal: rpx(36),
    borderBottomWidth: rpx(16),
    borderBottomColor: common.color.backgroundColor,
    backgroundColor: '#fff',
  },
  follow: { width: rpx(116), height: rpx(54) },
  text: { marginTop: rpx(20), fontSize: rpx(30), lineHeight: rpx(46), color: colors.black31 },
  pictures: { marginTop: rpx(14) },
  recipe: { marginTop: rpx(20) },
})
