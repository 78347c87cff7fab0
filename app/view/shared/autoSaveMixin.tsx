import { AlertView } from '@/core/dialog/AlertView'
import { confirmLeaving } from '@/core/dialog/confirmLeaving'
import { declareField } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { loginState } from '@/core/session/loginState'
import { delay } from '@/core/util/delay'
import { oneAtATime } from '@/core/util/oneAtATime'
import type { AutoSave } from './AutoSave'

const SAVE_TIMEOUT_MS = 5000

/**
 * Waits until everything in the form is saved. If that fails or takes too long, asks the user whether to retry, to
 * continue editing, or to go on without the unsaved changes. `goOn` is the title of the button for the last choice.
 * Resolves to true if the user can go on.
 */
async function saveOrAskToGoOn(saver: AutoSave, goOn: string): Promise<boolean> {
  if (await withLoading(Promise.race([saver.saveAll(), delay(SAVE_TIMEOUT_MS)]))) return true
  // Don't open the dialog over another screen, such as the login page. The user can try again after the login.
  if (!saver.isOnTop()) return false
  return new Promise((resolve) => {
    const buttons = [
      { text: '再试一次', onPress: () => resolve(saveOrAskToGoOn(saver, goOn)) },
      { text: '继续编辑' },
      { text: goOn, onPress: () => resolve(true) },
    ]
    const text = `${saver.describeUnsaved()}还未保存`
    page.showView(<AlertView title="温馨提示" text={text} buttons={buttons} onHide={() => resolve(false)} />)
  })
}

interface AutoSaveController {
  saver: AutoSave
  /**
   * Waits until the form is saved. Resolves to true if the user can go on, to false if they want to stay, and to
   * undefined if an earlier call is still pending.
   */
  saveRest(goOn: string): Promise<boolean | undefined>
}

async function saveOrDiscard(form: AutoSaveController) {
  // Changes can't be saved without a login, so only ask whether to discard them.
  const isMember = Boolean(Number(loginState.getClientId()))
  const isFree = await (isMember ? form.saveRest('仍要离开') : confirmLeaving(form.saver.describeUnsaved(), '保存'))
  if (isFree) form.saver.discardUnsaved()
  return Boolean(isFree)
}

/**
 * Mixin for the controller of a form that saves every change with `AutoSave`. Add `uses: [autoSaveMixin]` to the
 * controller, and set `this.saver` in its `initialize`. The screen closes when everything is saved, or when the user
 * discards the unsaved changes.
 */
export const autoSaveMixin = {
  saver: declareField<AutoSave>(),
  /**
   * Waits until the form is saved. Call this before an action that needs the saved form, such as publishing, and start
   * the action only if this resolves to true. `goOn` is the title of the button that continues without the unsaved
   * changes.
   */
  saveRest: declareField<AutoSaveController['saveRest']>(),

  initialize(this: AutoSaveController) {
    this.saveRest = oneAtATime((goOn: string) => saveOrAskToGoOn(this.saver, goOn))
  },

  canClose(this: AutoSaveController) {
    if (this.saver.describeUnsaved()) return saveOrDiscard(this)
    // An open sheet, e.g. for a recipe step, may contain unsaved text. `confirmDiscardingForms` has already asked the
    // user about this text, so delete its copy on the phone, too.
    this.saver.discardUnsaved()
    return true
  },
}
