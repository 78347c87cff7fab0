import { useId } from 'react'
import { useConfirmedClose } from '@/core/dialog/confirmLeaving'
import { type SendResult, useDraft } from './useDraft'

/**
 * What happens to unsent text when the user closes its sheet with the phone's back button:
 * - `{ draft }` keeps it as a draft with this name, which is there when the sheet opens again. For new texts.
 * - `'ask'` asks the user whether to discard the changes. For texts that are already saved.
 * - `'forget'` discards it. For codes and the like.
 * - `{ keep }` asks, too. For forms that store their own draft: `keep` gets each change, and the original text if the
 *   user discards the changes.
 *
 * The sheet's button "取消" (cancel) always discards the text.
 */
export type UnsentTextPolicy = { draft: string } | { keep(text: string): void } | 'ask' | 'forget'

/**
 * Hook for the text field in a sheet. Returns the text, a function that sets it, and functions that send or discard it.
 * `close` must close the sheet. If the sheet may unmount and mount again while the user is writing, pass a constant
 * `draftName`, under which the text is kept.
 */
export function useSheetText(unsent: UnsentTextPolicy, initial: string, close: () => void, draftName?: string) {
  const id = useId()
  const { draft: name, keep }: { draft?: string; keep?(text: string): void } = typeof unsent === 'object' ? unsent : {}
  const [text, setText, draft] = useDraft(name ?? draftName ?? id, initial, name !== undefined)
  const type = (next: string) => {
    setText(next)
    // The user may empty the field to write something else. Keep the original text until they confirm the empty one.
    keep?.(next.trim() ? next : initial)
  }
  const send = async (task: (typed: string) => SendResult) => {
    const isSent = await draft.send(task)
    // The user has confirmed the text, so pass it on even if it's empty.
    if (isSent) keep?.(text)
    return isSent
  }
  const giveUp = () => {
    draft.discard()
    keep?.(initial)
  }
  const leave = () => {
    if (name === undefined) giveUp()
    close()
  }
  useConfirmedClose((unsent === 'ask' || keep !== undefined) && text !== initial, leave)
  return [text, type, { send, giveUp }] as const
}
