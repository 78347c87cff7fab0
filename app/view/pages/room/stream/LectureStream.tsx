import { type ReactElement, type Ref, useImperativeHandle, useRef, useState } from 'react'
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

/** When the list has not grown for so long, this is its end. */
const SETTLING_TIME = 1000

/** What teachers and assistants have posted, oldest first. */
export function LectureStream({ ref, list, loginClientId, actions, renderHeader, onBottom }: LectureStreamProps) {
  const view = useRef<ListViewHandle>(null)
  /** On the way to the end, which moves on while messages arrive and are drawn. */
  const [isLeaping, setLeaping] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const height = useRef(0)

  const leap = () => {
    view.current?.scrollTo({ y: height.current, animated: false })
    clearTimeout(timer.current)
    if (countMissing(list)) return
    timer.current = setTimeout(() => setLeaping(false), SETTLING_TIME)
  }
  useImperativeHandle(ref, () => ({
    toTop() {
      setLeaping(false)
      view.current?.scrollToTop()
    },
    toEnd() {
      setLeaping(true)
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
        if (isLeaping) leap()
      }}
      onScrollBeginDrag={() => setLeaping(false)}
      // A browser takes every scroll for a drag, and who has just posted may go on writing.
      keyboardDismissMode={isLeaping ? 'none' : 'on-drag'}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: 50 }}
    />
  )
}
