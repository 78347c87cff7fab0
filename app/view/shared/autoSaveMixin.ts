import { askForConfirmation } from '@/core/dialog/confirm'
import { declareField } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { delay } from '@/core/util/delay'
import { oneAtATime } from '@/core/util/oneAtATime'
import type { AutoSave } from './AutoSave'

const SAVE_TIMEOUT_MS = 5000

/**
 * Waits until everything in the form is saved. If that fails or takes too long, asks the user whether to go on without
 * the unsaved changes. Call this before an action that needs the saved form, such as publishing, and start the action
 * only if this resolves to true. `goOn` is the title of the button for going on, e.g. "仍要发布" (publish anyway).
 */
export const saveOrAskToGoOn = oneAtATime(async (saver: AutoSave, goOn: string) => {
  if (await withLoading(Promise.race([saver.saveAll(), delay(SAVE_TIMEOUT_MS)]))) return true
  // Don't open the dialog over another screen, such as the login page. The user can try again after the login.
  return saver.isOnTop() && askForConfirmation(`${saver.describeUnsaved()}还未保存`, { ok: goOn })
})

/**
 * Mixin for the controller of a form that saves every change with `AutoSave`. Add `uses: [autoSaveMixin]` to the
 * controller, and set `this.saver` in its `initialize`. The screen closes when everything is saved. If that fails, the
 * user can leave anyway: the changes stay in the draft, but pictures that aren't uploaded are lost.
 */
export const autoSaveMixin = {
  saver: declareField<AutoSave>(),

  canClose(this: { saver: AutoSave }) {
    return !this.saver.describeUnsaved() || saveOrAskToGoOn(this.saver, '仍要离开').then(Boolean)
  },
}
