import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '@/components/ui/TextButton'
import { settings } from '@/core/settings'
import { StudentInputBar } from '@/view/pages/room/input/StudentInputBar'
import { foldEvent, type LiveEvent, noMessages, type StudentMessage } from '@/view/pages/room/messageList'
import { DiscussionWall } from '@/view/pages/room/wall/DiscussionWall'

const me = 11
const post = (id: number, clientName: string, text: string, more: Partial<StudentMessage> = {}): StudentMessage => ({
  educationCourseStudentMessageId: id,
  clientId: 20 + id,
  clientName,
  clientImage: `${settings.imageUrl}/portrait.cat-face.${id}?200X200`,
  createTime: '2026-01-02 20:05:09',
  text,
  type: 1,
  ...more,
})
const posts = [
  post(4, '我', '老师辛苦啦！', { clientId: me }),
  post(3, '豆沙包', '糖可以少放一点吗？', { type: 2 }),
  post(2, '小麦的厨房', '可以减两成。', { isAdmin: true }),
  post(1, '云朵戚风', '打卡打卡打卡', { isForbid: 1 }),
]
const kind = { id: 'educationCourseStudentMessageId', isNewestFirst: true } as const
const first = foldEvent(noMessages, { message: { count: posts.length, data: posts } }, kind)

/** The students' wall of a live room, which no page opens yet. Its events are made here. */
export function WallSection() {
  const [list, setList] = useState(first)
  const [isAdmin, setAdmin] = useState(true)
  const tell = (event: LiveEvent) => setList((held) => foldEvent(held, event, kind))
  const say = ({ type, text }: { type: number; text: string }) => {
    const id = list.count + 10
    tell({ message: { count: list.count + 1, data: [post(id, '我', text, { type, clientId: me })] } })
    return true
  }
  return (
    <View style={styles.page}>
      <TextButton title="老师" highlight={isAdmin} onPress={() => setAdmin(!isAdmin)} />
      <View style={styles.wall}>
        <DiscussionWall
          list={list}
          loginClientId={me}
          isAdmin={isAdmin}
          actions={{
            remove: (id) => tell({ operate: 'revoke', id, sysMessage: '一条留言被删除了' }),
            forbid: (id) => tell({ operate: 'forbid', id }),
            answer(_, id) {
              tell({ operate: 'onwall', id })
              return true
            },
          }}
          onBottom={() => {}}
        >
          <StudentInputBar draft="live wall" send={say} />
        </DiscussionWall>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 }, wall: { flex: 1 } })
