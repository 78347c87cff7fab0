import { StyleSheet } from 'react-native'
import type { ContentCellProps } from '@/components/content/contentItem'
import { RecipeCoverCard } from '@/components/content/RecipeCoverCard'
import { ImageButton } from '@/components/ui/ImageButton'
import { page } from '@/core/page/page'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'

/** A recipe on a profile page. Recipes of the logged-in user have an edit button. */
export function UserRecipeCell({ data, index }: ContentCellProps) {
  const editLink = data.get('editLink')
  return (
    <RecipeCoverCard data={data} index={index} note={`${data.get('collectNum') ?? 0}人收藏`}>
      {editLink && (
        <ImageButton
          label="编辑"
          source={images.navigation.edit}
          imageProps={{ style: styles.icon }}
          style={styles.edit}
          onPress={() => page.go(editLink)}
        />
      )}
    </RecipeCoverCard>
  )
}

const EDIT_BUTTON_SIZE = rpx(72)

const styles = StyleSheet.create({
  edit: {
    position: 'absolute',
    top: rpx(20),
    right: rpx(20),
    width: EDIT_BUTTON_SIZE,
    height: EDIT_BUTTON_SIZE,
    borderRadius: EDIT_BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.9)',
  },
  icon: { width: rpx(40), height: rpx(40) },
})
