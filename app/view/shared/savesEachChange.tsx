import { AlertView } from '@/core/dialog/AlertView'
import { confirmLeaving } from '@/core/dialog/confirmLeaving'
import { slot } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { loginState } from '@/core/session/loginState'
import { delay } from '@/core/util/delay'
import { oneAtATime } from '@/core/util/oneAtATime'
import type { AutoSave } from './AutoSave'

const LONGEST_WAIT = 5000

/**
 * Waits until the service has everything that the author has written. Where that fails or takes too long, the author
 * chooses to wait again, to stay, or to go on without it. Gives whether to go on.
 */
async function saveRest(saver: AutoSave, goOn: string): Promise<boolean> {
  if (await withLoading(Promise.race([saver.store(), delay(LONGEST_WAIT)]))) return true
  // Who has to log in first is asked after that.
  if (!saver.isOnTop()) return false
  return new Promise((resolve) => {
    const buttons = [
      { text: '再试一次', onPress: () => resolve(saveRest(saver, goOn)) },
      { text: '继续编辑' },
      { text: goOn, onPress: () => resolve(true) },
    ]
    const text = `${saver.getUnsaved()}还未保存`
    page.showView(<AlertView title="温馨提示" text={text} buttons={buttons} onHide={() => resolve(false)} />)
  })
}

interface Form {
  saver: AutoSave
  /** Gives nothing while its author is being asked already. */
  saveRest(goOn: string): Promise<boolean | undefined>
}

async function mayLeave(form: Form) {
  // Without a login nothing can be saved any more.
  const isMember = Boolean(Number(loginState.getClientId()))
  const isFree = await (isMember ? form.saveRest('仍要离开') : confirmLeaving(form.saver.getUnsaved(), '保存'))
  if (isFree) form.saver.giveUp()
  return Boolean(isFree)
}

/**
 * For a controller whose form saves every change by an `AutoSave`: `uses: [savesEachChange]`, and `this.saver` is set in
 * its `initialize`. The screen closes when everything is saved, or when its author gives the rest up.
 */
export const savesEachChange = {
  saver: slot<AutoSave>(),
  /** Before the author does something with the whole: `goOn` is the button that does it without the rest. */
  saveRest: slot<Form['saveRest']>(),

  initialize(this: Form) {
    this.saveRest = oneAtATime((goOn: string) => saveRest(this.saver, goOn))
  },

  hasUnsent(this: { saver: AutoSave }) {
    return this.saver.getUnsaved() !== ''
  },
  canClose(this: Form) {
    if (this.saver.getUnsaved()) return mayLeave(this)
    // Who leaves a text behind that was still being typed has been asked.
    this.saver.giveUp()
    return true
  },
}
