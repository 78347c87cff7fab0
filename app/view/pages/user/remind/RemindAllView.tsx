/*
 * Lists the kinds of messages in a fixed order and opens the page of the one that is tapped. The
 * table supplies titles, placeholders and paths, while the controller's `remindCount` supplies
 * what changes and is handed whole to each row. Followers are the exception: their path contains
 * the client id, so it is built on press.
 */
import { StyleSheet } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { notificationSettingsButton } from '../notificationSettingsButton'
import { MessageCenterRow } from './MessageCenterRow'
import type { RemindAllController } from './RemindAllController'

/** `text` is the placeholder that is shown if there is no latest message. */
const MESSAGE_CENTER_ROWS = [
  { kind: 'comment', title: '评论、作业', text: '回复Tovli内容能获得更高人气', link: '/remind/comment' },
  { kind: 'other', title: '点赞、收藏', text: '来自你的作品、食谱', link: '/remind/other' },
  { kind: 'reward', title: '打赏', text: '有人【打赏/答谢】了你，快看看吧', link: '/remind/reward' },
  { kind: 'follow', title: '新增粉丝', text: '有Tovli关注了你' },
  { kind: 'question', title: '问答', text: '有人回答了你的问题or评论了你', link: '/remind/question' },
  { kind: 'letter', title: '官方消息', text: '系统消息', link: '/remind/letter' },
  { kind: 'course', title: '课程消息', text: '来自Panquo学堂', link: '/remind/lesson' },
  { kind: 'feedback', title: '意见反馈', text: '回复时间：工作日9:00-18:00', link: '/account/feedback' },
] as const

export function RemindAllView({ remindCount, clientId }: PageProps<RemindAllController>) {
  /** If there are new followers, lists only them. */
  const openFollowers = () => {
    // With 3 new followers this is true; with 0 it is undefined rather than false.
    const isRemindInfo = remindCount.get('followNum') > 0 || undefined
    page.go(withQuery(`/remind/follow/${clientId}`, { isWedFollow: true, isRemindInfo }))
  }
  // An entry without `link` leads to the followers, so a new entry that forgets its link would
  // open that page too. With 8 entries, the row at index 7 gets no border.
  return (
    <>
      <NavBar title="消息" left={{ type: 'back' }} right={notificationSettingsButton} />
      <PageScrollView style={styles.entries}>
        {MESSAGE_CENTER_ROWS.map((entry, i) => (
          <MessageCenterRow
            key={entry.kind}
            {...entry}
            remindCount={remindCount}
            hasBottomBorder={i < MESSAGE_CENTER_ROWS.length - 1}
            onPress={() => ('link' in entry ? page.go(entry.link) : openFollowers())}
          />
        ))}
      </PageScrollView>
    </>
  )
}

const styles = StyleSheet.create({ entries: { flex: 1, backgroundColor: '#fff' } })
