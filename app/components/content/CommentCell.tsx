import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { getInterval } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { Avatar } from './Avatar'
import type { CommentFloor, CommentReply, NewComment } from './commentModel'
import { EmojiText } from './EmojiText'

/** Called when a comment is pressed, to open the input for a reply. `comment` is the reply, still without text. */
export type StartReply = (comment: NewComment) => void

export interface CommentCellStyles {
  style?: StyleProp<ViewStyle>
  clientImageWidth?: number
  createTimeStyle?: StyleProp<TextStyle>
  rightTopContainerStyle?: StyleProp<ViewStyle>
}

export type CommentCellProps = ListCellProps<Immutable<CommentFloor>, StartReply> & CommentCellStyles

export function CommentCell({ data, action, clientImageWidth = rpx(70), ...styled }: CommentCellProps) {
  const replies = data.get('comments')?.get('data')
  const isReply = data.get('commentContentId') !== data.get('rootCommentContentId')
  const text = data.get('text')
  const openAuthorPage = () => page.go(`/client/${data.get('clientId')}`)
  const startReply = (comment: Immutable<NewComment>) =>
    page.checkLogin(() =>
      action({ clientName: comment.get('clientName'), contentId: comment.get('contentId'), text: '' }),
    )
  return (
    <Pressable style={[styles.cell, styled.style]} onPress={() => startReply(data)}>
      <Avatar
        clientId={data.get('clientId')}
        name={data.get('clientName')}
        image={data.get('clientImage')}
        width={clientImageWidth}
      />
      <View style={styles.right}>
        <Pressable style={[styles.writer, styled.rightTopContainerStyle]} onPress={openAuthorPage}>
          <Text style={styles.name}>{data.get('clientName')}</Text>
          <Text style={[styles.time, styled.createTimeStyle]}>{getInterval(data.get('createTime'))}</Text>
        </Pressable>
        <EmojiText style={styles.text} value={isReply ? `回复${data.get('commentClientName')}: ${text}` : text} />
        {replies?.isEmpty() === false && (
          <View style={styles.replies}>
            {replies.map((reply) => (
              <ReplyRow key={reply.get('contentId')} reply={reply} onPress={() => startReply(reply)} />
            ))}
          </View>
        )}
      </View>
    </Pressable>
  )
}

const ReplyRow = ({ reply, onPress }: { reply: Immutable<CommentReply>; onPress(): void }) => (
  <Pressable style={styles.reply} onPress={onPress}>
    <Text style={styles.replyText}>
      {reply.get('clientName')}
      {reply.get('commentContentId') !== reply.get('floorCommentContentId') && (
        <>
          <Text style={styles.answers}>回复</Text>
          {reply.get('commentClientName')}
        </>
      )}
      ：
      <EmojiText style={styles.said} value={reply.get('text')} />
    </Text>
  </Pressable>
)

const styles = StyleSheet.create({
  cell: { flexDirection: 'row', paddingHorizontal: rpx(30), paddingVertical: rpx(20), backgroundColor: '#fff' },
  right: { flex: 1, marginLeft: rpx(20) },
  writer: { alignSelf: 'flex-start' },
  name: { fontSize: rpx(26), lineHeight: rpx(37), color: colors.black31 },
  time: { fontSize: rpx(22), lineHeight: rpx(32), color: '#999' },
  text: { marginTop: rpx(12), fontSize: rpx(30), lineHeight: rpx(44), color: colors.black31 },
  replies: {
    marginTop: rpx(16),
    paddingVertical: rpx(10),
    borderRadius: rpx(8),
    backgroundColor: common.color.backgroundColor,
  },
  reply: { paddingVertical: rpx(6), paddingHorizontal: rpx(20) },
  replyText: { fontSize: rpx(26), lineHeight: rpx(40), color: colors.black31 },
  answers: { color: colors.blue },
  said: { color: '#999' },
})
