import { AlertView } from '@/core/dialog/AlertView'
import { promptQueue } from '@/core/overlay/promptQueue'
import { drafts } from '@/core/sending/useDraft'
import { userState } from '@/core/session/userState'

/**
 * Returns a function that a form calls before it loads existing content. If there is a draft with unsaved changes, asks
 * the user whether to continue with it, and discards it if not. Resolves when the user has decided. Asks only once,
 * even if the form has to be loaded again. `screen` is the key of the form's screen.
 */
export function createDraftQuestion(name: string, screen?: string) {
  const ask = () =>
    new Promise<void>((resolve) => {
      const discard = () => {
        drafts.discard(name)
        resolve()
      }
      const buttons = [
        { text: '放弃', onPress: discard },
        { text: '继续', onPress: () => resolve() },
      ]
      const text = '上次的修改还没有保存，要继续吗？如果后来在别处改过，那些内容会被覆盖。'
      const renderAlert = () => <AlertView title="温馨提示" text={text} buttons={buttons} />
      // Disable the back button: the form can't open until the user has decided about the draft.
      promptQueue.add(screen, renderAlert, { cantBackpress: true })
    })
  let answer: Promise<void> | undefined
  return async () => {
    // On a cold start from a deep link, the drafts and the session may not be loaded yet.
    await Promise.all([drafts.restore(), userState.restore()])
    if (drafts.get(name, null) !== null) answer ??= ask()
    await answer
  }
}
