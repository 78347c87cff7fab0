import { overlays } from '@/core/overlay/overlays'
import { AlertView } from './AlertView'

export function confirm(text: string, onOk: () => void, title = '温馨提示') {
  overlays.showView({
    view: <AlertView title={title} text={text} buttons={[{ text: '取消' }, { text: '确定', onPress: onOk }]} />,
  })
}

/** The same for who has to wait for the answer: gives whether the user agrees. */
export const isAgreed = (text: string, { title = '温馨提示', ok = '确定' } = {}) =>
  new Promise<boolean>((resolve) => {
    const buttons = [{ text: '取消' }, { text: ok, onPress: () => resolve(true) }]
    overlays.showView({ view: <AlertView {...{ title, text, buttons }} onHide={() => resolve(false)} /> })
  })

/** Tells what the user has to know before going on. */
export function notice(text: string) {
  overlays.showView({ view: <AlertView title="温馨提示" text={text} buttons={[{ text: '知道了' }]} /> })
}

/** Asks for a line of text. */
export function input(title: string, onOk: (typed: string) => void) {
  overlays.showView({
    view: <AlertView mode="prompt" title={title} buttons={[{ text: '取消' }, { text: '确定', onPress: onOk }]} />,
  })
}
