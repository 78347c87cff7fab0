/*
 * Renders one row of the message center: icon, title, time, latest message and unread badge. The
 * row receives the counts of all kinds and picks its own by building field names from `kind`, so
 * it holds no state and needs no lookup table.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { Badge } from '@/core/style/Badge'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { getInterval } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import type { RemindCount } from '@/view/shared/remindModel'
import { MessageIcon, type MessageKind } from './MessageIcon'

interface MessageCenterRowProps {
  /**
   * The two excluded kinds have an icon but no row here. Any kind allowed must have matching
   * fields in `RemindCount`.
   */
  kind: Exclude<MessageKind, 'push' | 'activity'>
  title: string
  /** Placeholder that is shown if there is no latest message. */
  text: string
  /**
   * Shared by all rows, not cut down to this one's kind.
   */
  remindCount: Immutable<RemindCount>
  /**
   * False for the last row, which has nothing below to be divided from.
   */
  hasBottomBorder: boolean
  onPress(): void
}

/** The server sends one of these as the time of the latest message if there has never been one. */
const NO_MESSAGE_TIMESTAMPS = ['0000-00-00 00:00:00', '0001-01-01 00:00:00']

/** One kind of message in the message center, with the latest message and the number of unread ones. */
export function MessageCenterRow({ kind, title, text, remindCount, hasBottomBorder, onPress }: MessageCenterRowProps) {
  // For `comment` the row reads `commentLastTime`, `commentLastMsg` and `commentNum`.
  const time = remindCount.get(`${kind}LastTime`)
  // Feedback has no message field to read, so its row keeps the placeholder. An empty message of
  // another kind falls back to it as well.
  const newest = kind === 'feedback' ? '' : remindCount.get(`${kind}LastMsg`)
  return (
    <Pressable style={({ pressed }) => [styles.entry, pressed && styles.pressed]} onPress={onPress}>
      <MessageIcon kind={kind} />
      <View style={[styles.content, hasBottomBorder && styles.ruled]}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text style={styles.time}>{time && !NO_MESSAGE_TIMESTAMPS.includes(time) && getInterval(time)}</Text>
        </View>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.text}>
            {newest || text}
          </Text>
          <Badge number={remindCount.get(`${kind}Num`)} style={styles.badge} />
        </View>
      </View>
    </Pressable>
  )
}

/**
 * The divider belongs to `content`, not `entry`, so it starts to the right of the icon. Dividing 1
 * by the pixel ratio keeps it one physical pixel thick: at a ratio of 3 it is a third of a unit.
 */
const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: rpx(24), paddingLeft: rpx(30) },
  pressed: { backgroundColor: '#F5F7F9' },
  content: {
    flex: 1,
    gap: rpx(10),
    paddingVertical: rpx(34),
    paddingRight: rpx(30),
  },
  ruled: { borderBottomWidth: 1 / common.pixelRatio, borderBottomColor: colors.grayB },
  line: { flexDirection: 'row', alignItems: 'center', gap: rpx(20) },
  title: { flex: 1, fontSize: rpx(32), fontWeight: 'bold', color: colors.black31 },
  time: { fontSize: rpx(22), color: '#999' },
  text: { flex: 1, fontSize: rpx(26), color: '#999' },
  badge: { position: 'relative', left: 0, top: 0 },
})
