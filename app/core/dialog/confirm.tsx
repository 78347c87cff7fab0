import { useEffect, useRef } from 'react'
import { overlays } from '@/core/overlay/overlays'
import { AlertView } from './AlertView'

export function confirm(text: string, onOk: () => void, title = '温馨提示') {
  overlays.showView({
    view: <AlertView title={title} text={text} buttons={[{ text: '取消' }, { text: '确定', onPress: onOk }]} />,
  })
}

interface Question {
  title?: string
  ok?: string
  /** Holds what closes it while it is open. */
  node?: { current?: number }
}

/** The same for who has to wait for the answer: gives whether the user agrees. */
export const isAgreed = (text: string, { title = '温馨提示', ok = '确定', node = {} }: Question = {}) =>
  new Promise<boolean>((resolve) => {
    const buttons = [{ text: '取消' }, { text: ok, onPress: () => resolve(true) }]
    const onHide = () => {
      node.current = undefined
      resolve(false)
    }
    node.current = overlays.showView({ view: <AlertView {...{ title, text, buttons, onHide }} /> })
  })

/** The same in a component, for a question that goes by itself when its reason does. */
export function useQuestion(hasReason: boolean) {
  const node = useRef<number>(undefined)
  useEffect(() => {
    if (hasReason) return () => void (node.current && overlays.hideView(node.current))
  }, [hasReason])
  return (text: string) => isAgreed(text, { node })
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
