import { useId } from 'react'
import { useConfirmedClose } from '@/core/dialog/confirmLeaving'
import { useDraft } from './useDraft'

/**
 * Hook for the text field in a sheet. `draftName` is the name of the draft that keeps the text until it's sent, even
 * after a restart of the app. Without a name, the text is only kept while the sheet is open, e.g. for a password.
 *
 * If the user closes the sheet with the phone's back button, a new text stays in its draft. If the sheet edits a field
 * of a form, `saved` is the field's text, which may be empty. Then the user is asked whether to discard the changes:
 * the form doesn't show them. The sheet's button "取消" (cancel) always discards the text.
 */
export function useSheetText(draftName: string | undefined, saved: string | undefined, close: () => void) {
  const id = useId()
  const [text, setText, draft] = useDraft(draftName ?? id, saved ?? '', draftName !== undefined)
  const discardAndClose = () => {
    draft.discard()
    close()
  }
  const isKept = draftName !== undefined && saved === undefined
  useConfirmedClose(saved !== undefined && text !== saved, isKept ? close : discardAndClose)
  return [text, setText, { send: draft.send, cancel: discardAndClose }] as const
}
