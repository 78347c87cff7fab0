import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '@/components/ui/TextButton'
import { settings } from '@/core/settings'
import { StudentInputBar } from '@/view/pages/room/input/StudentInputBar'
import { applyEventToList, emptyMessageList, type LiveEvent, type StudentMessage } from '@/view/pages/room/messageList'
import { DiscussionWall } from '@/view/pages/room/wall/DiscussionWall'

const ownClientId = 11
const createMessage = (
  id: number,
  clientName: string,
  text: string,
  more: Partial<StudentMessage> = {},
): StudentMessage => ({
  educationCourseStudentMessageId: id,
  clientId: 20 + id,
  clientName,
  clientImage: `${settings.imageUrl}/portrait.cat-face.${id}?200X200`,
  createTime: '2026-01-02 20:05:09',
  text,
  type: 1,
  ...more,
})
const sampleMessages = [
  createMessage(4, '我', '老师辛苦啦！', { clientId: ownClientId }),
  createMessage(3, '豆沙包', '糖可以少放一点吗？', { type: 2 }),
  createMessage(2, '小麦的厨房', '可以减两成。', { isAdmin: true }),
  createMessage(1, '云朵戚风', '打卡打卡打卡', { isForbid: 1 }),
]
const messageListOptions = { idField: 'educationCourseStudentMessageId', isNewestFirst: true } as const
const initialMessages = applyEventToList(
  emptyMessageList,
  { message: { count: sampleMessages.length, data: sampleMessages } },
  messageListOptions,
)

/**
 * The wall with the students' messages in the classroom of a live lesson. No page of the app uses it yet. This section
 * simulates the events that the server would send.
 */
export function WallSection() {
  const [list, setList] = useState(initialMessages)
  const [isAdmin, setAdmin] = useState(true)
  const applyEvent = (event: LiveEvent) => setList((held) => applyEventToList(held, event, messageListOptions))
  const sendMessage = ({ type, text }: { type: number; text: string }) => {
    const id = list.count + 10
    applyEvent({
      message: { count: list.count + 1, data: [createMessage(id, '我', text, { type, clientId: ownClientId })] },
    })
    return true
  }
  return (
    <View style={styles.page}>
      <TextButton title="老师" highlight={isAdmin} onPress={() => setAdmin(!isAdmin)} />
      <View style={styles.wall}>
        <DiscussionWall
          list={list}
          loginClientId={ownClientId}
          isAdmin={isAdmin}
          actions={{
            remove: (id) => applyEvent({ operate: 'revoke', id, sysMessage: '一条留言被删除了' }),
            forbid: (id) => applyEvent({ operate: 'forbid', id }),
            answer(_, id) {
              applyEvent({ operate: 'onwall', id })
              return true
            },
          }}
          onBottom={() => {}}
        >
          <StudentInputBar draftName="live wall" send={sendMessage} />
        </DiscussionWall>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 }, wall: { flex: 1 } })
