/*
 * Feeds the comment panel with fixed threads and users, and keeps in local state what a real
 * screen would load or save. Two buttons in the panel's header switch its layout and empty its
 * list. Likes, rewards and the comment draft pass through callbacks that only update this state,
 * so nothing outlasts the section.
 */
import { List } from 'immutable'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type CommentThread, emptyCommentDraft } from '@/components/content/commentModel'
import { LikeRewardCommentPanel } from '@/components/content/LikeRewardCommentPanel'
import { TextButton } from '@/components/ui/TextButton'
import { settings } from '@/core/settings'
import { delay } from '@/core/util/delay'
import { toImmutable } from '@/core/util/immutable'

const getPortraitUrl = (name: string) => `${settings.imageUrl}/portrait.${name}?200X200`
/**
 * The fields that both replies share. It has no `commentContentId`, so each reply must add its own
 * after spreading this.
 */
const reply = {
  contentId: 2,
  clientName: '云朵戚风',
  text: '谢谢[害羞]',
  floorCommentContentId: 1,
  commentClientName: '',
}
/**
 * A thread with two replies. The first keeps the empty `commentClientName`; the second sets it to
 * the first reply's author, which makes it an answer to that reply.
 */
const commentThread: CommentThread = {
  key: 1,
  contentId: 1,
  clientId: 12,
  clientName: '小麦的厨房',
  clientImage: getPortraitUrl('woman-light.1'),
  createTime: '2026-01-02 08:00:00',
  text: '已经做了三次，每次都成功[强]',
  commentContentId: 1001,
  rootCommentContentId: 1001,
  commentClientName: '',
  comments: {
    data: [
      { ...reply, commentContentId: 1 },
      { ...reply, contentId: 3, clientName: '豆沙包', commentContentId: 2, commentClientName: '云朵戚风' },
    ],
  },
}
/**
 * The second thread copies the first, replies included, and needs its own `key` to stay distinct
 * in the list. Its `rootCommentContentId` of 7 differs from its `commentContentId` of 1001, while
 * in the first thread the two are equal.
 */
const commentThreads = toImmutable([
  commentThread,
  { ...commentThread, key: 4, rootCommentContentId: 7, commentClientName: '豆沙包' },
])
const users = toImmutable([
  { key: 1, clientId: 12, name: '小麦的厨房', image: getPortraitUrl('woman-light.1'), isMaster: 1 },
  { key: 2, clientId: 13, name: '圆圆妈妈', image: getPortraitUrl('woman-cook-light.2') },
])

/** Tries out the panel with comments, likes and rewards that the app shows below recipes and posts. */
export function CommentSection() {
  const [onlyComment, setOnlyComment] = useState(true)
  // Switches the list and `commentNum` together, so that they agree: no threads and 0, or two
  // threads and 2. Replies aren't counted.
  const [isEmpty, setEmpty] = useState(false)
  // A like can be taken back, moving the count between 12 and 13. A reward is only ever set, so
  // its count stays at 1 until the section is mounted again.
  const [marks, setMarks] = useState({ isLike: false, hasRewarded: false })
  const [index, setIndex] = useState(2)
  // `action` starts a draft for content 1001, `onCommentChange` stores each edit, and `onSend`
  // puts the empty draft back.
  const [newComment, setNewComment] = useState(emptyCommentDraft)
  return (
    <LikeRewardCommentPanel
      {...{ onlyComment, newComment, index, setIndex, ...marks }}
      itemsData={isEmpty ? List() : commentThreads}
      commentBarHidden={false}
      showCommentButton={onlyComment}
      likeNum={marks.isLike ? 13 : 12}
      rewardNum={marks.hasRewarded ? 1 : 0}
      commentNum={isEmpty ? 0 : 2}
      likeData={users}
      rewardData={List()}
      like={() => setMarks({ ...marks, isLike: !marks.isLike })}
      reward={() => setMarks({ ...marks, hasRewarded: true })}
      action={() => setNewComment(toImmutable({ contentId: 1001, text: '' }))}
      onCommentChange={setNewComment}
      onSend={async () => {
        // Imitates a request that takes a second, so the panel can be seen while sending. The
        // draft is cleared only afterwards, and the comment isn't added to the list.
        await delay(1000)
        setNewComment(emptyCommentDraft)
        return true
      }}
      renderHeader={() => (
        <View style={styles.header}>
          <TextButton title="tabs" highlight={!onlyComment} onPress={() => setOnlyComment(!onlyComment)} />
          <TextButton title="empty" highlight={isEmpty} onPress={() => setEmpty(!isEmpty)} />
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({ header: { flexDirection: 'row', gap: 8, padding: 10 } })
