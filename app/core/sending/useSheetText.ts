import { useId } from 'react'
import { useConfirmedClose } from '@/core/dialog/confirmLeaving'
import { type SendResult, useDraft } from './useDraft'

/**
 * How a sheet treats unsent text when the user closes it with the phone's back button:
 * - `{ draft }` keeps the text as a draft with this name. It's there again when the sheet opens. For new texts.
 * - `'ask'` asks whether to discard the changes. For texts that are already saved.
 * - `'forget'` discards the text without asking. For passwords, for example.
 * - `{ keep }` also asks whether to discard the changes. For texts in a form that stores its own draft: `keep` is
 *   called with each change, and with the original text if the user discards the changes.
 *
 * The sheet's button "取消" (cancel) always discards the text.
 */
export type UnsentTextPolicy = { draft: string } | { keep(text: string): void } | 'ask' | 'forget'

/**
 * Hook for the text field in a sheet. If the sheet may unmount and mount again while the user is writing, pass a
 * constant `draftName`, under which the text is kept.
 */
export function useSheetText(unsent: UnsentTextPolicy, initial: string, close: () => void, draftName?: string) {
  const id = useId()
  const { draft: name, keep }: { draft?: string; keep?(text: string): void } = typeof unsent === 'object' ? unsent : {}
  const [text, setText, draft] = useDraft(name ?? draftName ?? id, initial, name !== undefined)
  const type = (next: string) => {
    setText(next)
    // If the user has emptied the field, pass the original text: they may be about to write something else. `send`
    // passes the empty text if they confirm it.
    keep?.(next.trim() ? next : initial)
  }
  const send = async (task: (typed: string) => SendResult) => {
    const isSent = await draft.send(task)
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
