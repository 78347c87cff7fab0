import { Component, cloneElement, type ReactElement, useEffect } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { Boundary } from '@/core/errors/Boundary'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { ScreenBelow } from '@/core/navigation/useScreenKey'
import { unsent } from '@/core/sending/unsent'
import { onUserLeave } from '@/core/session/userState'
import { useStable } from '@/core/util/useStable'
import { BackHandlerContainer } from './BackHandlerContainer'
import { prompts } from './prompts'
import { SecondTapShield } from './SecondTapShield'
import { OverlayBack } from './useOverlayBack'

/** What every overlay is given: its node id, with which it closes itself. */
export interface OverlayProps {
  _viewNode?: number
}

export type OverlayElement = ReactElement<OverlayProps>

export interface OverlayOptions {
  view: OverlayElement
  /** The overlay places itself and lets touches beside it through. */
  withoutBg?: boolean
  /** Higher levels lie above lower ones; equal ones keep their order of opening. */
  zIndex?: number
  /** Receives the node id before the overlay is drawn. */
  nodeCallback?: (node: number) => void
  dontDismissKeyboard?: boolean
  cantBackpress?: boolean
  /**
   * What covers the screen belongs to it: it hides while another one is in front, and closes with its own. That is the
   * one in front, unless another key is given. With `null` it stays wherever the user goes, as all do that let touches
   * through.
   */
  screen?: string | null
}

interface OverlayEntry {
  node: number
  /** Made once: an overlay draws again only when it is given something new. */
  view: OverlayElement
  zIndex: number
  withoutBg: boolean
  cantBackpress: boolean
  screen?: string | null
  /** What it does itself when the back button is pressed. */
  back: { onBack?: () => void }
}

/** It is there again when the user comes back. Nothing that was open before keeps anybody from logging in. */
const isWaiting = ({ screen, withoutBg }: OverlayEntry) =>
  screen ? !rootNavigator.isInFront(screen) : !withoutBg && rootNavigator.isLoggingIn()

let lastNode = 9999
export const createNodeNum = () => ++lastNode

/** What the user's touches reach: the highest overlay that covers the screen, or the screen itself. */
const nameFront = (stack: OverlayEntry[]) =>
  stack.findLast((entry) => !entry.withoutBg && !isWaiting(entry))?.node ?? rootNavigator.getRoutes().at(-1)?.key

/** What was opened for one member is not for the next, nor for a guest. */
function ForOneUser({ screen, close }: { screen?: string | null; close(): void }) {
  const leave = useStable(close)
  useEffect(() => onUserLeave(leave, () => unsent.isInFront(screen)), [leave, screen])
  return null
}

/** Draws the open overlays, the lowest first. */
export class Dialog extends Component<object, { stack: OverlayEntry[] }> {
  override state = { stack: [] as OverlayEntry[] }
  /** The stack as it will be once React has drawn every change made in this turn. */
  private stack: OverlayEntry[] = []

  private onNavigation = () => {
    this.draw(this.stack.filter(({ screen }) => !screen || rootNavigator.isOpen(screen)))
  }

  override componentDidMount() {
    navigationStateListenerCenter.add(this.onNavigation)
  }
  override componentDidUpdate() {
    prompts.proceed()
  }
  override componentWillUnmount() {
    navigationStateListenerCenter.remove(this.onNavigation)
  }

  private draw(stack: OverlayEntry[]) {
    this.stack = stack
    this.setState({ stack })
  }

  isCovering() {
    return this.stack.some((entry) => !entry.withoutBg && !isWaiting(entry))
  }

  showView(options: OverlayOptions) {
    // A short tip may come while somebody types.
    const { view, withoutBg, zIndex, nodeCallback, dontDismissKeyboard = withoutBg, cantBackpress } = options
    const { screen = withoutBg ? null : rootNavigator.getFront() } = options
    if (!dontDismissKeyboard) Keyboard.dismiss()
    const node = createNodeNum()
    nodeCallback?.(node)
    const entry = {
      node,
      view: cloneElement(view, { _viewNode: node }),
      zIndex: zIndex ?? 0,
      withoutBg: !!withoutBg,
      cantBackpress: !!cantBackpress,
      screen,
      back: {},
    }
    this.draw([...this.stack, entry].sort((a, b) => a.zIndex - b.zIndex))
    return node
  }

  hideView(node?: number) {
    const entry = this.stack.findLast((open) => (node === undefined ? !isWaiting(open) : open.node === node))
    if (!entry?.withoutBg) Keyboard.dismiss()
    if (!entry || (node === undefined && entry.cantBackpress)) return false
    this.draw(this.stack.filter((open) => open !== entry))
    return true
  }

  updateView(node?: number, view?: OverlayElement) {
    if (!node || !view) {
      console.debug('缺少node或dom')
      return
    }
    const element = cloneElement(view, { _viewNode: node })
    this.draw(this.stack.map((open) => (open.node === node ? { ...open, view: element } : open)))
  }

  override render() {
    const { stack } = this.state
    const overlays = stack.map((entry) => {
      const { node, view, withoutBg, cantBackpress, back, screen } = entry
      const isHidden = isWaiting(entry)
      const goBack = () => (back.onBack ? back.onBack() : !cantBackpress && this.hideView(node))
      return (
        <BackHandlerContainer key={node} isHidden={isHidden} onBack={goBack}>
          {!withoutBg && <ForOneUser screen={screen} close={() => this.hideView(node)} />}
          <Boundary onError={() => this.hideView(node)}>
            <ScreenBelow value={screen ?? undefined}>
              <OverlayBack value={back}>
                {withoutBg ? view : <View style={[StyleSheet.absoluteFill, isHidden && styles.hidden]}>{view}</View>}
              </OverlayBack>
            </ScreenBelow>
          </Boundary>
        </BackHandlerContainer>
      )
    })
    return [...overlays, <SecondTapShield key={`shield of ${nameFront(stack)}`} />]
  }
}

const styles = StyleSheet.create({ hidden: { display: 'none' } })
