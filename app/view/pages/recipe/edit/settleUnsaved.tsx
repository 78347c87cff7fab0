import { AlertView } from '@/core/dialog/AlertView'
import { withLoading } from '@/core/dialog/loading'
import { page } from '@/core/page/page'
import { delay } from '@/core/util/delay'
import type { recipeEditModel } from './recipeEditModel'

const LONGEST_WAIT = 5000

/**
 * Waits until the service has everything that the author has written. Where that fails or takes too long, the author
 * chooses to wait again, to stay, or to go on without it. Gives whether to go on.
 */
export async function settleUnsaved(model: recipeEditModel, goOn: string): Promise<boolean> {
  if (await withLoading(Promise.race([model.store(), delay(LONGEST_WAIT)]))) return true
  // Who has to log in first is asked after that.
  if (!model.isOnTop()) return false
  return new Promise((resolve) => {
    const buttons = [
      { text: '再试一次', onPress: () => resolve(settleUnsaved(model, goOn)) },
      { text: '继续编辑' },
      { text: goOn, onPress: () => resolve(true) },
    ]
    const text = `${model.getUnsaved()}还未保存`
    page.showView(<AlertView title="温馨提示" text={text} buttons={buttons} onHide={() => resolve(false)} />)
  })
}
