import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { RoundImage } from '@/components/ui/RoundImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { format, readTime } from '@/core/util/dates'
import { SIDE_BUTTONS } from '../header/SideButtons'
import type { LiveRow } from '../messageList'
import type { RoomActions } from '../roomActions'
import { MessageContent } from './MessageContent'
import { OwnMessageMenu } from './OwnMessageMenu'

interface TeacherMessageCellProps extends ListCellProps<LiveRow, RoomActions> {
  loginClientId: number
}

const KINDS = 5

/** Something that a teacher has posted, or the line in the place of what was revoked. */
export function TeacherMessageCell({ data, action, loginClientId }: TeacherMessageCellProps) {
  const kind = Number(data.get('textType'))
  if (!(kind >= 1 && kind <= KINDS)) return <SystemMessageCell data={data} />
  const isOwn = data.get('clientId') === loginClientId
  return (
    <MessageFrame data={data}>
      <View style={styles.content}>
        <MessageContent data={data} hear={action.hear} />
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
}

export const SystemMessageCell = ({ data }: { data: LiveRow }) => (
  <Text style={styles.system}>{data.get('sysMessage')}</Text>
)

/** The service writes this where it knows no time. */
const NO_TIME = '01-01 00:00'

function timeOf(data: LiveRow) {
  const time = data.get('createTime')
  const text = time && format(readTime(time), 'MM-dd hh:mm')
  return text === NO_TIME ? '' : text
}

/** Says who has posted something, and when. */
export const MessageFrame = ({ data, children }: { data: LiveRow; children: ReactNode }) => (
  <View style={styles.cell}>
    {timeOf(data) ? <Text style={styles.time}>{timeOf(data)}</Text> : null}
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
  cell: { marginTop: 20, paddingLeft: 13, paddingRight: SIDE_BUTTONS },
  time: { marginBottom: 10, marginLeft: SIDE_BUTTONS - 13, fontSize: 11, color: '#999', textAlign: 'center' },
  row: { flexDirection: 'row', gap: 10 },
  words: { flex: 1, alignItems: 'flex-start', gap: 6 },
  name: { fontSize: 12, color: '#999' },
  content: { maxWidth: '100%', paddingRight: 12 },
  menu: {
    position: 'absolute',
    // The name above stays free, however short the message is.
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
