import { AlertView } from '@/core/dialog/AlertView'
import { withLoading } from '@/core/dialog/loading'
import { page } from '@/core/page/page'
import { delay } from '@/core/util/delay'
import type { AutoSave } from './AutoSave'

const LONGEST_WAIT = 5000

/**
 * Waits until the service has everything that the author has written. Where that fails or takes too long, the author
 * chooses to wait again, to stay, or to go on without it. Gives whether to go on.
 */
export async function settleUnsaved(saver: AutoSave, goOn: string): Promise<boolean> {
  if (await withLoading(Promise.race([saver.store(), delay(LONGEST_WAIT)]))) return true
  // Who has to log in first is asked after that.
  if (!saver.isOnTop()) return false
  return new Promise((resolve) => {
    const buttons = [
      { text: '再试一次', onPress: () => resolve(settleUnsaved(saver, goOn)) },
      { text: '继续编辑' },
      { text: goOn, onPress: () => resolve(true) },
    ]
    const text = `${saver.getUnsaved()}还未保存`
    page.showView(<AlertView title="温馨提示" text={text} buttons={buttons} onHide={() => resolve(false)} />)
  })
}
