import type { List } from 'immutable'
import { type ReactElement, type ReactNode, type Ref, useImperativeHandle, useMemo, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { ListView } from '@/components/ui/ListView'
import { common } from '@/core/style/common'
import type { LiveRow, MessageList } from '../messageList'
import { countMissing } from '../messageList'
import type { RoomActions } from '../roomActions'
import { TeacherMessageCell } from './TeacherMessageCell'

export interface LectureStreamHandle {
  toTop(): void
  toEnd(): void
}

interface LectureStreamProps {
  ref?: Ref<LectureStreamHandle>
  list: MessageList
  /** The last messages, while many before them are still to be loaded. */
  last?: List<LiveRow>
  loginClientId: number
  actions: RoomActions
  /** Stands above the first message. */
  header: ReactElement
  /** Stands below the last message. Who comes to a room where there is something sees it first. */
  pending: ReactNode
  /** Loads the next page. */
  onBottom(): unknown
}

/** So much stays free below the last message. */
const END_SPACE = 50

/**
 * What teachers and assistants have posted, oldest first. The rows have any height, and a list has to draw all of them
 * on its way to the last one. So there are two: one grows from the first message down, the other from the last one up,
 * and either end is there at once however long the lecture is.
 */
export function LectureStream({
  ref,
  list,
  last,
  loginClientId,
  actions,
  header,
  pending,
  onBottom,
}: LectureStreamProps) {
  const [{ isFromEnd, visit }, setPlace] = useState({ isFromEnd: Boolean(pending), visit: 0 })
  /** How far the user is from where the list begins. */
  const distance = useRef(0)

  const goTo = (isEnd: boolean) => {
    if (isEnd === isFromEnd && distance.current <= 0) return
    distance.current = 0
    setPlace({ isFromEnd: isEnd, visit: visit + 1 })
  }
  useImperativeHandle(ref, () => ({ toTop: () => goTo(false), toEnd: () => goTo(true) }))

  const rows = last ?? list.data
  const newestFirst = useMemo(() => rows.reverse(), [rows])
  const direction = isFromEnd
    ? {
        inverted: true,
        itemsData: newestFirst,
        renderHeader: () => <>{pending}</>,
        renderFooter: () => (last ? <ActivityIndicator color={common.color.grayTabbarColor} /> : header),
        contentContainerStyle: last ? styles.fromEnd : [styles.fromEnd, styles.whole],
      }
    : {
        itemsData: list.data,
        hasMore: countMissing(list) > 0,
        onBottom,
        renderHeader: () => header,
        renderFooter: () => pending,
        contentContainerStyle: styles.fromStart,
      }
  return (
    <ListView<LiveRow, RoomActions, { loginClientId: number }>
      key={visit}
      {...direction}
      cell={TeacherMessageCell}
      cellProps={{ loginClientId }}
      action={actions}
      onScroll={({ nativeEvent }) => {
        distance.current = nativeEvent.contentOffset.y
      }}
      // Who reads further up keeps the place. Who is at the end sees what comes.
      maintainVisibleContentPosition={isFromEnd ? { minIndexForVisible: 0, autoscrollToTopThreshold: END_SPACE } : null}
      keyboardDismissMode="on-drag"
    />
  )
}

const styles = StyleSheet.create({
  fromStart: { paddingBottom: END_SPACE },
  fromEnd: { flexGrow: 1, paddingTop: END_SPACE + common.bottomSpace },
  /** The list stands on its head: few messages begin at the top all the same. */
  whole: { justifyContent: 'flex-end' },
})
