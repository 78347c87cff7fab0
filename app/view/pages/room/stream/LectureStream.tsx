import type { ReactElement, Ref } from 'react'
import { ListView, type ListViewHandle } from '@/components/ui/ListView'
import type { LiveRow, MessageList } from '../messageList'
import { countMissing } from '../messageList'
import type { RoomActions } from '../roomActions'
import { TeacherMessageCell } from './TeacherMessageCell'

interface LectureStreamProps {
  ref?: Ref<ListViewHandle>
  list: MessageList
  loginClientId: number
  actions: RoomActions
  renderHeader(): ReactElement
  /** Loads the next page. */
  onBottom(): unknown
}

/** What teachers and assistants have posted, oldest first. */
export const LectureStream = ({ ref, list, loginClientId, actions, renderHeader, onBottom }: LectureStreamProps) => (
  <ListView<LiveRow, RoomActions, { loginClientId: number }>
    ref={ref}
    itemsData={list.data}
    hasMore={countMissing(list) > 0}
    cell={TeacherMessageCell}
    cellProps={{ loginClientId }}
    action={actions}
    renderHeader={renderHeader}
    onBottom={onBottom}
    keyboardDismissMode="on-drag"
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={{ paddingBottom: 50 }}
  />
)
