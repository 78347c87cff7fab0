import { memo, type ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { RoundImage } from '@/components/ui/RoundImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { format, parseServerTime } from '@/core/util/dates'
import { SIDE_BUTTONS_WIDTH } from '../header/SideButtons'
import { type MessageRow, textTypes } from '../messageList'
import type { RoomActions } from '../roomActions'
import { MessageContent } from './MessageContent'
import { OwnMessageMenu } from './OwnMessageMenu'

interface TeacherMessageCellProps extends ListCellProps<MessageRow, RoomActions> {
  loginClientId: number
}

/** A message from a teacher, or the notice that replaces a revoked message. */
export const TeacherMessageCell = ({ index: _, ...message }: TeacherMessageCellProps) => <TeacherMessage {...message} />

/** Memoized without the index, which changes with each new message if the newest one is the first row. */
const TeacherMessage = memo(({ data, action, loginClientId }: Omit<TeacherMessageCellProps, 'index'>) => {
  if (!Object.values<number>(textTypes).includes(data.get('textType') ?? 0)) return <SystemMessageCell data={data} />
  const isOwn = data.get('clientId') === loginClientId
  return (
    <MessageFrame data={data}>
      <View style={styles.content}>
        <MessageContent data={data} onVoicePlayed={action.markAsHeard} />
        {isOwn && (
          <Pressable
            accessibilityLabel="消息菜单"
            style={styles.menu}
            onPress={() => page.showView(<OwnMessageMenu data={data} actions={action} />)}
          >
            <SignedImage source={pictures.moreIcon} tintColor="#fff" style={styles.dots} />
          </Pressable>
        )}
      </View>
    </MessageFrame>
  )
})

export const SystemMessageCell = ({ data }: { data: MessageRow }) => (
  <Text style={styles.system}>{data.get('sysMessage')}</Text>
)

/** The server sends January 1, 00:00 for messages whose time it doesn't know. */
const HIDDEN_TIME_TEXT = '01-01 00:00'

function formatMessageTime(data: MessageRow) {
  const time = data.get('createTime')
  const text = time && format(parseServerTime(time), 'MM-dd hh:mm')
  return text === HIDDEN_TIME_TEXT ? '' : text
}

export const MessageFrame = ({ data, children }: { data: MessageRow; children: ReactNode }) => (
  <View style={styles.cell}>
    {formatMessageTime(data) ? <Text style={styles.time}>{formatMessageTime(data)}</Text> : null}
    <View style={styles.row}>
      <RoundImage image={data.get('clientImage')} width={40} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {data.get('clientName')}老师
        </Text>
        {children}
      </View>
    </View>
  </View>
)

const styles = StyleSheet.create({
  cell: { marginTop: 20, paddingLeft: 13, paddingRight: SIDE_BUTTONS_WIDTH },
  time: { marginBottom: 10, marginLeft: SIDE_BUTTONS_WIDTH - 13, fontSize: 11, color: '#999', textAlign: 'center' },
  /** The margin separates the messages' menu buttons from the side buttons. */
  row: { flexDirection: 'row', gap: 10, marginRight: 6 },
  words: { flex: 1, alignItems: 'flex-start', gap: 6 },
  name: { fontSize: 12, color: '#999' },
  content: { maxWidth: '100%', paddingRight: 12 },
  menu: {
    position: 'absolute',
    // Any higher, the button would cover the author's name above a short message.
    top: -5,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: 25,
    height: 25,
    borderRadius: 12.5,
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
  dots: { width: 16, height: 16 },
  system: { marginTop: 20, fontSize: 12, color: '#999', textAlign: 'center' },
})
