import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ImageButton } from '@/components/ui/ImageButton'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { ContentType } from '@/core/router/getPageType'
import { withQuery } from '@/core/router/url'
import { colors } from '@/core/style/colors'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { AuthorLine } from './AuthorLine'
import type { NewComment } from './commentModel'
import type { ContentItem } from './contentItem'
import { FollowButton } from './FollowButton'
import { ImageGrid } from './ImageGrid'
import { LikeRewardCommentBar } from './LikeRewardCommentBar'
import { RecipeRefRow } from './RecipeRefRow'

export type FeedRow = Immutable<ContentItem>

/** Callbacks for the buttons and the pictures of a post. `createFeedActions` creates them. */
export interface FeedCellActions {
  like(key: RowKey): void
  reward(key: RowKey): void
  /** Follows or unfollows the author of the post with this key. */
  follow(key: RowKey): void
  /** Called when a picture of the post is opened in full size: this counts as a visit to the post. */
  visit(contentId: number): void
  /**
   * Called when the user wants to write the first comment on a post. `link` opens the post's page at its comments.
   * Without this callback, the cell opens `link` itself.
   */
  onClickReply?(comment: NewComment, link: string): void
}

interface FeedCellProps {
  data: FeedRow
  action: FeedCellActions
  /** Width of the picture grid in posts about something baked. Other posts show only their cover. */
  cellWidth?: number
  style?: StyleProp<ViewStyle>
}

/** A post in a feed. Dishes (photos of something that a user has baked) show all pictures, other posts their cover. */
export function FeedCell({ data, action, cellWidth, style }: FeedCellProps) {
  const key = data.get('key')
  const link = data.get('link')
  const editLink = data.get('editLink')
  const visitorState = data.get('visitClient')

  const openComments = () => {
    const commentsLink = withQuery(link, { location: 'bottom' })
    if (data.get('commentNum') === 0 && action.onClickReply) {
      action.onClickReply({ contentId: data.get('contentId'), text: '' }, commentsLink)
    } else page.go(commentsLink)
  }

  return (
    <View style={[styles.card, style]}>
      <Pressable style={styles.content} onPress={() => page.go(link)}>
        <AuthorLine data={data}>
          {editLink ? (
            <ImageButton
              label="编辑"
              source={images.navigation.edit}
              imageProps={{ style: styles.edit }}
              onPress={() => page.go(editLink)}
            />
          ) : (
            <FollowButton
              clientId={data.get('clientId')}
              isFollow={visitorState?.get('isFollow')}
              style={styles.follow}
              onPress={() => action.follow(key)}
            />
          )}
        </AuthorLine>
        {data.get('type') === ContentType.DISH ? (
          <DishBody data={data} width={cellWidth} visit={action.visit} />
        ) : (
          <CoverBody data={data} />
        )}
      </Pressable>
      <LikeRewardCommentBar
        likeNum={data.get('likeNum')}
        rewardNum={data.get('rewardNum')}
        commentNum={data.get('commentNum')}
        isLike={Boolean(visitorState?.get('likeNum'))}
        hasRewarded={Boolean(visitorState?.get('rewardNum'))}
        likeOnPress={() => action.like(key)}
        rewardOnPress={() => action.reward(key)}
        commentOnpress={openComments}
        style={styles.bar}
        likeStyle={styles.like}
        commentStyle={styles.comment}
      />
    </View>
  )
}

interface DishBodyProps {
  data: FeedRow
  width?: number
  visit: FeedCellActions['visit']
}

function DishBody({ data, width = CONTENT_WIDTH, visit }: DishBodyProps) {
  const text = data.get('introduce') || data.get('coverSummary')
  const pictures = data.get('image')
  const recipe = data.get('recipe')
  return (
    <>
      {text ? (
        <Text numberOfLines={2} style={styles.text}>
          {text}
        </Text>
      ) : null}
      {pictures && (
        <ImageGrid
          itemsData={pictures}
          cellWidth={width}
          singleImageScale="auto"
          singleImageProps={{ maxSize: { width: rpx(482), height: rpx(482) } }}
          onImagePress={() => visit(data.get('contentId'))}
          style={styles.pictures}
        />
      )}
      {recipe?.get('contentId') ? (
        <RecipeRefRow
          image={recipe.get('image')}
          title={recipe.get('title')}
          clientName={recipe.get('clientName')}
          onPress={() => page.go(`/recipe/${recipe.get('contentId')}`)}
          style={styles.recipe}
        />
      ) : null}
    </>
  )
}

function CoverBody({ data }: { data: FeedRow }) {
  const title = data.get('coverTitle') || data.get('title')
  const text = data.get('introduce') || data.get('coverSummary')
  const cover = data.get('coverImage') || data.get('image')?.first()?.get('data')
  return (
    <>
      <ScaleImage image={cover} width={CONTENT_WIDTH} scale={400 / 678} style={styles.cover} />
      {text ? (
        <Text numberOfLines={2} style={styles.text}>
          <Text style={styles.bold}>{title}</Text>
          {`  ${text}`}
        </Text>
      ) : (
        <Text numberOfLines={1} style={[styles.text, styles.bold, styles.titleAlone]}>
          {title}
        </Text>
      )}
    </>
  )
}

const CONTENT_WIDTH = rpx(678)

const styles = StyleSheet.create({
  card: { marginBottom: rpx(16), backgroundColor: '#fff', overflow: 'hidden' },
  content: { paddingTop: rpx(30), paddingHorizontal: rpx(36) },
  edit: { width: rpx(48), height: rpx(48) },
  follow: { alignSelf: 'flex-start', width: rpx(116), height: rpx(54) },
  text: { marginTop: rpx(20), fontSize: rpx(30), lineHeight: rpx(46), color: colors.black31 },
  bold: { fontWeight: 'bold' },
  titleAlone: { fontSize: rpx(36), lineHeight: rpx(50) },
  pictures: { marginTop: rpx(14) },
  recipe: { marginTop: rpx(20) },
  cover: { marginTop: rpx(20), borderRadius: rpx(12) },
  bar: { height: rpx(102), borderTopWidth: 0 },
  like: { justifyContent: 'flex-start', paddingLeft: rpx(44) },
  comment: { justifyContent: 'flex-end', paddingRight: rpx(44) },
})
