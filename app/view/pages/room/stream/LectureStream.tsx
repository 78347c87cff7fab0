import type { List } from 'immutable'
import { type ReactElement, type ReactNode, type Ref, useImperativeHandle, useMemo, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { ListView } from '@/components/ui/ListView'
import { common } from '@/core/style/common'
import type { MessageList, MessageRow } from '../messageList'
import { countUnloadedMessages } from '../messageList'
import type { RoomActions } from '../roomActions'
import { TeacherMessageCell } from './TeacherMessageCell'

export interface LectureStreamHandle {
  scrollToTop(): void
  scrollToEnd(): void
}

interface LectureStreamProps {
  ref?: Ref<LectureStreamHandle>
  list: MessageList
  /** The newest messages, to show them while `list` is still loading earlier ones. */
  newestMessages?: List<MessageRow>
  loginClientId: number
  actions: RoomActions
  /** Rendered above the first message. */
  header: ReactElement
  /**
   * The user's unsent posts, rendered below the last message. If there are any when the room opens, the list is
   * scrolled to them.
   */
  pending: ReactNode
  /** Called at the end of the loaded messages, to load the next page. */
  onBottom(): unknown
}

const SPACE_BELOW_MESSAGES = 50

/**
 * The messages from teachers and assistants, oldest first.
 *
 * The rows have different heights, so a list has to render all rows on the way to the last one. To show either end of a
 * long lecture immediately, there are two lists: a normal one that starts with the first message, and an inverted one
 * that starts with the last message.
 */
export function LectureStream({
  ref,
  list,
  newestMessages,
  loginClientId,
  actions,
  header,
  pending,
  onBottom,
}: LectureStreamProps) {
  /**
   * `isFromEnd`: whether the inverted list is shown. `visit`: React key of the list. A new key remounts the list, which
   * scrolls it back to its start.
   */
  const [{ isFromEnd, visit }, setListState] = useState({ isFromEnd: Boolean(pending), visit: 0 })
  /** How far the user has scrolled from the first message or, in the inverted list, from the last one. */
  const scrollOffset = useRef(0)

  const goTo = (isEnd: boolean) => {
    if (isEnd === isFromEnd && scrollOffset.current <= 0) return
    scrollOffset.current = 0
    setListState({ isFromEnd: isEnd, visit: visit + 1 })
  }
  useImperativeHandle(ref, () => ({ scrollToTop: () => goTo(false), scrollToEnd: () => goTo(true) }))

  const rows = newestMessages ?? list.data
  const newestFirst = useMemo(() => rows.reverse(), [rows])
  const directionProps = isFromEnd
    ? {
        inverted: true,
        itemsData: newestFirst,
        renderHeader: () => <>{pending}</>,
        renderFooter: () => (newestMessages ? <ActivityIndicator color={common.color.grayTabbarColor} /> : header),
        contentContainerStyle: newestMessages ? styles.fromEnd : [styles.fromEnd, styles.whole],
      }
    : {
        itemsData: list.data,
        hasMore: countUnloadedMessages(list) > 0,
        onBottom,
        renderHeader: () => header,
        renderFooter: () => pending,
        contentContainerStyle: styles.fromStart,
      }
  return (
    <ListView<MessageRow, RoomActions, { loginClientId: number }>
      key={visit}
      {...directionProps}
      cell={TeacherMessageCell}
      cellProps={{ loginClientId }}
      action={actions}
      onScroll={({ nativeEvent }) => {
        scrollOffset.current = nativeEvent.contentOffset.y
      }}
      // In the inverted list, a new message would move the others up. Keep them in place, unless the user is looking at
      // the newest messages: then scroll to the new one.
      maintainVisibleContentPosition={
        isFromEnd ? { minIndexForVisible: 0, autoscrollToTopThreshold: SPACE_BELOW_MESSAGES } : null
      }
      keyboardDismissMode="on-drag"
    />
  )
}

const styles = StyleSheet.create({
  fromStart: { paddingBottom: SPACE_BELOW_MESSAGES },
  fromEnd: { flexGrow: 1, paddingTop: SPACE_BELOW_MESSAGES + common.bottomSpace },
  /** Without this, the inverted list would show the messages at the bottom of the screen if there are only a few. */
  whole: { justifyContent: 'flex-end' },
})
