import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react'
import { ListView, type ListViewHandle } from '@/components/ui/ListView'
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
  loginClientId: number
  actions: RoomActions
  renderHeader(): ReactElement
  /** Loads the next page. */
  onBottom(): unknown
}

/** The last messages take so long to be drawn and measured. */
const SETTLING_TIME = 1000

/** What teachers and assistants have posted, oldest first. */
export function LectureStream({ ref, list, loginClientId, actions, renderHeader, onBottom }: LectureStreamProps) {
  const view = useRef<ListViewHandle>(null)
  /** On the way to the end, which moves on while messages arrive. */
  const isLeaping = useRef(false)

  const height = useRef(0)

  const leap = () => {
    if (!isLeaping.current) return
    // It stops at the end. The list itself only guesses where that is, until the last rows are measured.
    view.current?.scrollTo({ y: height.current })
    if (countMissing(list)) return
    setTimeout(() => {
      isLeaping.current = false
    }, SETTLING_TIME)
  }
  useImperativeHandle(ref, () => ({
    toTop: () => view.current?.scrollToTop(),
    toEnd() {
      isLeaping.current = true
      leap()
    },
  }))

  return (
    <ListView<LiveRow, RoomActions, { loginClientId: number }>
      ref={view}
      itemsData={list.data}
      hasMore={countMissing(list) > 0}
      cell={TeacherMessageCell}
      cellProps={{ loginClientId }}
      action={actions}
      renderHeader={renderHeader}
      onBottom={onBottom}
      onContentSizeChange={(_, next) => {
        height.current = next
        leap()
      }}
      onScrollBeginDrag={() => {
        isLeaping.current = false
      }}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: 50 }}
    />
  )
}
