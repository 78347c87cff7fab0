import { useEffect, useRef } from 'react'
import { overlays } from '@/core/overlay/overlays'
import { type AlertButton, AlertView } from './AlertView'

export function confirm(text: string, onOk: () => void, title = '温馨提示') {
  overlays.showView({
    view: <AlertView title={title} text={text} buttons={[{ text: '取消' }, { text: '确定', onPress: onOk }]} />,
  })
}

interface ConfirmationOptions {
  title?: string
  ok?: string
  /** Replaces the button "取消" (cancel). */
  cancelButton?: AlertButton
  /** Holds the dialog's node id while the dialog is open. Pass it to `overlays.hideView` to close the dialog. */
  node?: { current?: number }
}

export const askForConfirmation = (
  text: string,
  { title = '温馨提示', ok = '确定', cancelButton = { text: '取消' }, node = {} }: ConfirmationOptions = {},
) =>
  new Promise<boolean>((resolve) => {
    const buttons = [cancelButton, { text: ok, onPress: () => resolve(true) }]
    const onHide = () => {
      node.current = undefined
      resolve(false)
    }
    node.current = overlays.showView({ view: <AlertView {...{ title, text, buttons, onHide }} /> })
  })

/** Like `askForConfirmation`, but the dialog also closes when `hasReason` becomes false or the component unmounts. */
export function useConfirmation(hasReason: boolean) {
  const node = useRef<number>(undefined)
  useEffect(() => {
    if (hasReason) return () => void (node.current && overlays.hideView(node.current))
  }, [hasReason])
  return (text: string) => askForConfirmation(text, { node })
}

export function promptForText(title: string, onOk: (typed: string) => void) {
  overlays.showView({
    view: <AlertView mode="prompt" title={title} buttons={[{ text: '取消' }, { text: '确定', onPress: onOk }]} />,
  })
}
