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
  /** The newest messages, until `list` contains them, too. */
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
  /** `isFromEnd` selects the inverted list. `visit` is the list's key: a new one remounts the list at its start. */
  const [{ isFromEnd, visit }, setListState] = useState({ isFromEnd: Boolean(pending), visit: 0 })
  /** Scroll offset from the start of the current list, which is the last message if the list is inverted. */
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
      // In the inverted list, new messages are inserted at the start, which is at the bottom of the screen. Keep the
      // scroll position then, but if the user was already looking at the newest messages, scroll to the new one.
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
  /** The list is inverted: this puts the messages at the top of the screen if there are only a few. */
  whole: { justifyContent: 'flex-end' },
})
