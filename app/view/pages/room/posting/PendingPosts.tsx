import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native'
import { confirm } from '@/core/dialog/confirm'
import { SecondTapShield } from '@/core/overlay/SecondTapShield'
import type { SessionClient } from '@/core/session/loginClientModel'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { toImmutable } from '@/core/util/immutable'
import { type MessageRow, textTypes } from '../messageList'
import { MessageContent } from '../stream/MessageContent'
import { MessageFrame } from '../stream/TeacherMessageCell'
import type { PendingPost } from './LectureChannel'

interface PendingPostsProps {
  posts: readonly PendingPost[]
  /** The current user, who is the author of the posts. */
  user: SessionClient
  retry(post: PendingPost): void
  drop(post: PendingPost): void
  /** Puts the text of a failed post back into the input field. */
  edit(text: string): void
}

const HEARD_VOICE_STATE = 1

/** The user's posts that haven't been sent yet, shown where they will appear in the lecture. */
export const PendingPosts = ({ posts, user, retry, drop, edit }: PendingPostsProps) => {
  const editAgain = (post: PendingPost) => {
    drop(post)
    edit(post.text)
  }
  return posts.map((post, index) => (
    <MessageFrame key={post.recording ?? index} data={toMessageRow(post, user)}>
      <View style={styles.content}>
        <View style={styles.waiting}>
          <MessageContent data={toMessageRow(post, user)} onVoicePlayed={() => {}} />
        </View>
        {!post.hasFailed && (
          <ActivityIndicator
            accessibilityLabel="正在发送"
            size="small"
            color={common.color.grayTabbarColor}
            style={styles.spinner}
          />
        )}
      </View>
      {post.hasFailed && (
        <View style={styles.failure}>
          <Text style={styles.reason}>没有发送成功</Text>
          <LinkButton title="重新发送" onPress={() => retry(post)} />
          {post.textType === textTypes.text && <LinkButton title="修改" onPress={() => editAgain(post)} />}
          <LinkButton title="删除" onPress={() => confirm('确定删除这条没有发送的消息？', () => drop(post))} />
          {/* After a post is deleted, the next one moves to its position: ignore the second tap of a double tap. */}
          <SecondTapShield key={posts.length} part />
        </View>
      )}
    </MessageFrame>
  ))
}

const toMessageRow = ({ recording, text, ...post }: PendingPost, user: SessionClient) =>
  toImmutable({
    ...post,
    text: text || recording,
    clientName: user.get('name'),
    clientImage: user.get('image'),
    messageClient: { state: HEARD_VOICE_STATE },
  }) as MessageRow

const LinkButton = ({ title, onPress }: { title: string; onPress(): void }) => (
  <Pressable accessibilityRole="button" hitSlop={8} onPress={onPress}>
    <Text style={styles.link}>{title}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  content: { maxWidth: '100%', paddingRight: 12 },
  waiting: { opacity: 0.6 },
  /** In the position of the menu button that the message will have after it has been sent. */
  spinner: { position: 'absolute', top: -5, right: 0, width: 25, height: 25 },
  failure: { flexDirection: 'row', flexWrap: 'wrap', gap: 14 },
  reason: { fontSize: 13, color: colors.accent },
  link: { fontSize: 13, color: common.color.blueColor },
})
