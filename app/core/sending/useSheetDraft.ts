import { useId } from 'react'
import { useConfirmedClose } from '@/core/dialog/confirmLeaving'
import { useDraft } from './useDraft'

interface SheetOptions<Value> {
  close(): void
  /** If the sheet edits something that is already saved: returns whether `value` differs from that. */
  isChanged?(value: Value): boolean
}

/**
 * Like `useDraft`, for a form in a sheet, popup or panel above a page. Without a `draftName`, the user's input is only
 * kept while the sheet is open.
 *
 *     const [text, setText, draft] = useSheetDraft('new list', '', { close })
 *     const save = async () => (await draft.send(task)) && close()
 *
 * `draft.cancel` is for a button "取消" (cancel): it discards the input and closes the sheet. `draft.leave` is for a back
 * button, and the phone's back button calls it, too: something new stays in its draft. With `isChanged`, `leave` asks
 * the user whether to discard the changes, because the page below doesn't show them.
 */
export function useSheetDraft<Value>(
  draftName: string | undefined,
  initial: Value,
  { close, isChanged }: SheetOptions<Value>,
) {
  const id = useId()
  const [value, setValue, { send, discard }] = useDraft(draftName ?? id, initial, draftName !== undefined)
  const cancel = () => {
    discard()
    close()
  }
  const isKept = draftName !== undefined && !isChanged
  const leave = useConfirmedClose(isChanged?.(value) ?? false, isKept ? close : cancel)
  return [value, setValue, { send, cancel, leave }] as const
}
