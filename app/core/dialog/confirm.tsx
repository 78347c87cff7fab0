import { overlays } from '@/core/overlay/overlays'
import { AlertView } from './AlertView'

export function confirm(text: string, onOk: () => void, title = '温馨提示') {
  overlays.showView({
    view: <AlertView title={title} text={text} buttons={[{ text: '取消' }, { text: '确定', onPress: onOk }]} />,
  })
}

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
