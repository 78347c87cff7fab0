import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native'
import { confirm } from '@/core/dialog/confirm'
import { SecondTapShield } from '@/core/overlay/SecondTapShield'
import type { SessionClient } from '@/core/session/loginClientModel'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { toImmutable } from '@/core/util/immutable'
import type { LiveRow } from '../messageList'
import { MessageContent } from '../stream/MessageContent'
import { MessageFrame } from '../stream/TeacherMessageCell'
import type { Post } from './lecture'

interface PendingPostsProps {
  posts: readonly Post[]
  /** Who has made them. */
  user: SessionClient
  retry(post: Post): void
  drop(post: Post): void
  /** Gives a text back to its author. */
  edit(text: string): void
}

const TEXT = 1
const HEARD = 1

/** What the user has posted and the lecture doesn't have yet, where it will stand. */
export const PendingPosts = ({ posts, user, retry, drop, edit }: PendingPostsProps) => {
  const change = (post: Post) => {
    drop(post)
    edit(post.text)
  }
  return posts.map((post, index) => (
    <MessageFrame key={post.recording ?? index} data={toRow(post, user)}>
      <View style={styles.content}>
        <View style={styles.waiting}>
          <MessageContent data={toRow(post, user)} hear={() => {}} />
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
          <Link title="重新发送" onPress={() => retry(post)} />
          {post.textType === TEXT && <Link title="修改" onPress={() => change(post)} />}
          <Link title="删除" onPress={() => confirm('确定删除这条没有发送的消息？', () => drop(post))} />
          {/* It comes in the place of a post that has just gone. */}
          <SecondTapShield key={posts.length} part />
        </View>
      )}
    </MessageFrame>
  ))
}

const toRow = ({ recording, text, ...post }: Post, user: SessionClient) =>
  toImmutable({
    ...post,
    text: text || recording,
    clientName: user.get('name'),
    clientImage: user.get('image'),
    messageClient: { state: HEARD },
  }) as LiveRow

const Link = ({ title, onPress }: { title: string; onPress(): void }) => (
  <Pressable accessibilityRole="button" hitSlop={8} onPress={onPress}>
    <Text style={styles.link}>{title}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  content: { maxWidth: '100%', paddingRight: 12 },
  waiting: { opacity: 0.6 },
  /** Where the message will have its menu. */
  spinner: { position: 'absolute', top: -5, right: 0, width: 25, height: 25 },
  failure: { flexDirection: 'row', flexWrap: 'wrap', gap: 14 },
  reason: { fontSize: 13, color: colors.accent },
  link: { fontSize: 13, color: common.color.blueColor },
})
