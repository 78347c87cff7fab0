import { Pressable, StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { RoundImage } from '@/components/ui/RoundImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { format, parseServerTime } from '@/core/util/dates'
import { isExistingMessage, type MessageRow, studentMessageTypes } from '../messageList'
import { SystemMessageCell } from '../stream/TeacherMessageCell'
import { OnWallPopup } from './OnWallPopup'
import { StudentManagePopup } from './StudentManagePopup'

export interface WallActions {
  remove(id: number): void
  /** Mutes a student, or unmutes a muted one. */
  forbid(clientId: number): void
  /** Shows a student's post in the live room, with a reply. Returns false if there is no connection. */
  answer(text: string, id: number): boolean
}

interface StudentMessageCellProps extends ListCellProps<MessageRow, WallActions> {
  loginClientId: number
  isWallAdmin: boolean
}

const SERVER_TRUE = 1

export function StudentMessageCell({ data, action, loginClientId, isWallAdmin }: StudentMessageCellProps) {
  if (!isExistingMessage(data)) return <SystemMessageCell data={data} />
  const id = data.get('educationCourseStudentMessageId') ?? 0
  const isOwn = data.get('clientId') === loginClientId
  const isManaged = isWallAdmin && !data.get('isAdmin')
  const isForbid = data.get('isForbid') === SERVER_TRUE

  const manage = () =>
    page.showView(
      <StudentManagePopup
        isForbid={isForbid}
        forbid={() => action.forbid(data.get('clientId') ?? 0)}
        remove={() => action.remove(id)}
      />,
    )
  const answer = () => page.showView(<OnWallPopup id={id} answer={(text) => action.answer(text, id)} />)

  return (
    <View style={styles.cell}>
      <View style={styles.row}>
        <RoundImage image={data.get('clientImage')} width={25} />
        <View style={styles.author}>
          <Text numberOfLines={1} style={styles.name}>
            {data.get('clientName')}
            {data.get('isAdmin') && '老师'}
          </Text>
          <Text style={styles.grey}>{format(parseServerTime(data.get('createTime') ?? ''), 'MM-dd hh:mm:ss')}</Text>
        </View>
        {isOwn ? (
          <LinkButton title="删除" onPress={() => action.remove(id)} />
        ) : (
          isManaged && <LinkButton title="管理" onPress={manage} />
        )}
        {isForbid && <Text style={styles.grey}>已禁言</Text>}
        <View style={styles.space} />
        {isManaged &&
          (data.get('isOnWall') === SERVER_TRUE ? (
            <Text style={styles.grey}>已上墙</Text>
          ) : (
            <LinkButton title="上墙" onPress={answer} />
          ))}
      </View>
      <Text style={styles.text}>
        {data.get('type') === studentMessageTypes.question && <Text style={styles.question}>问 </Text>}
        {data.get('text')}
      </Text>
    </View>
  )
}

const LinkButton = ({ title, onPress }: { title: string; onPress(): void }) => (
  <Pressable hitSlop={8} onPress={onPress}>
    <Text style={styles.link}>{title}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  cell: { gap: 8, padding: 13 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  author: { width: 87 },
  name: { fontSize: 13 },
  grey: { fontSize: 11, color: '#999' },
  space: { flex: 1 },
  link: { fontSize: 13, color: common.color.blueColor },
  text: { marginLeft: 35, fontSize: 14, lineHeight: 20 },
  question: { color: common.color.themeColor },
})
