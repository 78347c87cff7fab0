import { memo } from 'react'
import { AddPanel } from '@/core/panel/AddPanel'
import { SlideModal } from './SlideModal'

interface AddModalProps {
  isVisible: boolean
  /** The sheet never hides itself: its page does, here. */
  onHide: () => void
  /** How many recipe drafts the user has. */
  draftNum?: number
}

/** The sheet from which a user starts to publish. */
export const AddModal = memo(function AddModal({ isVisible, onHide, draftNum }: AddModalProps) {
  return (
    <SlideModal visible={isVisible} fades onDismiss={onHide}>
      <AddPanel draftNum={draftNum} onHide={onHide} />
    </SlideModal>
  )
})
