import { memo } from 'react'
import { AddPanel } from '@/core/panel/AddPanel'
import { SlideModal } from './SlideModal'

interface AddModalProps {
  isVisible: boolean
  /** Called when the user picks an entry or closes the modal. The page must set `isVisible` to false here. */
  onHide: () => void
  /** Number of recipe drafts that the user has. */
  draftNum?: number
}

/** A full-screen modal where the user chooses what to publish: a recipe, a finished bake, or one of their drafts. */
export const AddModal = memo(function AddModal({ isVisible, onHide, draftNum }: AddModalProps) {
  return (
    <SlideModal visible={isVisible} fades onDismiss={onHide}>
      <AddPanel draftNum={draftNum} onHide={onHide} />
    </SlideModal>
  )
})
