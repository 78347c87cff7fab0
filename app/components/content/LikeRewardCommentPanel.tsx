import { List } from 'immutable'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { type AvatarItem, AvatarList } from './AvatarList'
import { CommentList, type CommentListProps } from './CommentList'
import { LikeRewardCommentBar } from './LikeRewardCommentBar'

export interface LikeRewardCommentPanelProps extends CommentListProps {
  /** Called when the user wants to comment on the content itself, rather than reply to a comment. */
  action(): void
  like?(): void
  reward?(): void
  likeNum?: number
  rewardNum?: number
  commentNum?: number
  isLike?: boolean
  hasRewarded?: boolean
  /** Shows only the comments, without tabs for likes and rewards. */
  onlyComment?: boolean
  /** Word for "comment" in the tab, the button and the empty state: "评论" by default, or e.g. "留言". */
  commentTitle?: string
  showCommentButton?: boolean
  /** Hides the bar with the like, reward and comment buttons. Only has an effect together with `onlyComment`. */
  commentBarHidden?: boolean
  /** Users who have liked (`likeData`) and rewarded (`rewardData`) the content, shown in the first two tabs. */
  likeData?: List<Immutable<AvatarItem>>
  rewardData?: List<Immutable<AvatarItem>>
  /** Index of the selected tab: 0 likes, 1 rewards, 2 comments. */
  index?: number
  setIndex?(index: number): void
  style?: StyleProp<ViewStyle>
}

const COMMENTS_TAB_INDEX = 2
const EMPTY_COMMENT_LIST: CommentListProps['itemsData'] = List()

/**
 * The scrollable content of a page about a post or an answer: the header that the parent renders, and below it tabs
 * with the users who have liked or rewarded the content, and with the comments.
 */
export function LikeRewardCommentPanel({
  action,
  like,
  reward,
  likeNum,
  rewardNum,
  commentNum = 0,
  isLike,
  hasRewarded,
  onlyComment = false,
  commentTitle = '评论',
  showCommentButton,
  commentBarHidden = true,
  likeData,
  rewardData,
  index = COMMENTS_TAB_INDEX,
  setIndex,
  renderHeader,
  children,
  style,
  ...list
}: LikeRewardCommentPanelProps) {
  const tabs: TabData[] = [
    { title: '点赞', count: likeNum, users: likeData, prompt: '快来点个赞吧' },
    { title: '打赏', count: rewardNum, users: rewardData, prompt: '打赏一下吧' },
    { title: commentTitle, count: commentNum, prompt: `快来${commentTitle}吧` },
  ]
  const selectedIndex = onlyComment ? COMMENTS_TAB_INDEX : index
  const { users, prompt } = tabs[selectedIndex]
  const isEmpty = selectedIndex === COMMENTS_TAB_INDEX ? list.itemsData.isEmpty() && !list.hasMore : users?.isEmpty()

  const renderListHeader = () => (
    <>
      {renderHeader?.()}
      <View style={styles.head}>
        {onlyComment && <Text style={styles.count}>{commentNum} 条评论</Text>}
        {!onlyComment &&
          tabs.map((tab, i) => (
            <TabButton
              key={i}
              {...tab}
              isChosen={i === selectedIndex}
              onPress={() => setIndex?.(i)}
              style={i === COMMENTS_TAB_INDEX && styles.atEnd}
            />
          ))}
        {showCommentButton && (
          <Pressable style={[styles.tab, styles.atEnd]} onPress={action}>
            <Text style={styles.write}>写{commentTitle}</Text>
          </Pressable>
        )}
      </View>
      {users && <AvatarList itemsData={users} />}
      {isEmpty && (
        <View style={styles.empty}>
          <Text style={styles.prompt}>{prompt}</Text>
        </View>
      )}
    </>
  )

  return (
    <View style={[styles.panel, style]}>
      {children}
      <CommentList
        {...list}
        {...(selectedIndex !== COMMENTS_TAB_INDEX && {
          itemsData: EMPTY_COMMENT_LIST,
          onTop: undefined,
          onBottom: undefined,
        })}
        renderHeader={renderListHeader}
      />
      {!(onlyComment && commentBarHidden) && (
        <LikeRewardCommentBar
          {...{ likeNum, rewardNum, commentNum, isLike, hasRewarded }}
          likeOnPress={like}
          rewardOnPress={reward}
          commentOnpress={action}
          style={styles.bar}
        />
      )}
    </View>
  )
}

interface TabData {
  title: string
  count?: number
  users?: List<Immutable<AvatarItem>>
  prompt: string
}

interface TabButtonProps extends TabData {
  isChosen: boolean
  onPress(): void
  style?: StyleProp<ViewStyle>
}

const TabButton = ({ title, count, isChosen, onPress, style }: TabButtonProps) => (
  <Pressable style={[styles.tab, style]} onPress={onPress}>
    <Text style={[styles.tabTitle, isChosen && styles.chosen]}>
      {title} {count || ''}
    </Text>
    {isChosen && <View style={styles.underline} />}
  </Pressable>
)

const styles = StyleSheet.create({
  panel: { flex: 1 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rpx(50),
    height: rpx(88),
    paddingHorizontal: rpx(30),
    backgroundColor: '#fff',
  },
  atEnd: { marginLeft: 'auto' },
  count: { fontSize: rpx(26), color: '#999' },
  write: { fontSize: rpx(26), color: colors.orangeA },
  tab: { height: '100%', justifyContent: 'center', alignItems: 'center' },
  tabTitle: { fontSize: rpx(26), color: '#999' },
  chosen: { color: colors.black31 },
  underline: { position: 'absolute', bottom: 0, width: rpx(40), height: rpx(4), backgroundColor: colors.orangeA },
  empty: { height: rpx(380), alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  prompt: { fontSize: rpx(28), color: '#999' },
  bar: { height: rpx(98) + common.bottomSpace, paddingBottom: common.bottomSpace },
})
