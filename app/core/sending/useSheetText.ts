import { useId } from 'react'
import { useLeaveForm } from '@/core/dialog/confirmLeaving'
import { type Sent, useDraft } from './useDraft'

/**
 * What becomes of a text when the phone's back button closes its sheet. A new one is a draft, whose name says what it
 * is for: opened again, it is there. For a change of what stands already, "ask" asks whether to lose it. "forget" is
 * for codes and the like. A button "取消" always gives the text up.
 *
 * `keep` asks, too, and is for a form that the phone keeps as a whole: it gets each change, and the text as it was when
 * that is given up.
 */
export type Unsent = { draft: string } | { keep(text: string): void } | 'ask' | 'forget'

/**
 * The text of a sheet, as `useDraft` gives it. `close` closes the sheet. One that another screen may take down for a
 * while hands over a `draftName` that stays.
 */
export function useSheetText(unsent: Unsent, initial: string, close: () => void, draftName?: string) {
  const id = useId()
  const { draft: name, keep }: { draft?: string; keep?(text: string): void } = typeof unsent === 'object' ? unsent : {}
  const [text, setText, draft] = useDraft(name ?? draftName ?? id, initial, name !== undefined)
  const type = (next: string) => {
    setText(next)
    // Who has cleared it to write it anew has not erased it.
    keep?.(next.trim() ? next : initial)
  }
  const send = async (task: (typed: string) => Sent) => {
    const isSent = await draft.send(task)
    // But who confirms an empty text has.
    if (isSent) keep?.(text)
    return isSent
  }
  const giveUp = () => {
    draft.giveUp()
    keep?.(initial)
  }
  const leave = () => {
    if (name === undefined) giveUp()
    close()
  }
  useLeaveForm((unsent === 'ask' || keep !== undefined) && text !== initial, leave)
  return [text, type, { send, giveUp }] as const
}
