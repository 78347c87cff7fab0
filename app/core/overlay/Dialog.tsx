import { Component, cloneElement, type ReactElement } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { OverlayScreenKeyContext } from '@/core/navigation/useScreenKey'
import { BackHandlerContainer } from './BackHandlerContainer'
import { promptQueue } from './promptQueue'
import { SecondTapShield } from './SecondTapShield'
import { OverlayBackContext } from './useOverlayBackHandler'

/** Props that every overlay receives. The overlay closes itself with `overlays.hideView(_viewNode)`. */
export interface OverlayProps {
  _viewNode?: number
}

export type OverlayElement = ReactElement<OverlayProps>

export interface OverlayOptions {
  view: OverlayElement
  /**
   * If true, the overlay sets its own position and size, and touches beside it reach the screen below. Otherwise, it
   * covers the whole screen.
   */
  withoutBg?: boolean
  /** Overlays with a higher value are on top. If the values are equal, the newest one is on top. */
  zIndex?: number
  /** Called with the overlay's node id before the overlay renders. */
  nodeCallback?: (node: number) => void
  dontDismissKeyboard?: boolean
  cantBackpress?: boolean
  /**
   * Key of the screen that the overlay belongs to. The overlay is hidden while another screen is focused, and closes
   * with its own screen. With `null`, it stays open on all screens. Defaults to the current screen, or to `null` if
   * `withoutBg` is set.
   */
  screen?: string | null
}

interface OverlayEntry {
  node: number
  /** The element is created only once, so that the overlay doesn't re-render when another one opens or closes. */
  view: OverlayElement
  zIndex: number
  withoutBg: boolean
  cantBackpress: boolean
  screen?: string | null
  /** Holds the overlay's own handler for the back button, if it has one. See `useOverlayBackHandler`. */
  back: { onBack?: () => void }
}

/** Whether the overlay is hidden for now, because its screen isn't focused or because it would cover the login page. */
const isHiddenForNow = ({ screen, withoutBg }: OverlayEntry) =>
  screen ? !rootNavigator.isFocused(screen) : !withoutBg && rootNavigator.isLoggingIn()

let lastNodeId = 9999
export const createNodeNum = () => ++lastNodeId

/**
 * Returns the key of the layer that receives the user's touches: the node id of the top overlay that covers the screen
 * or, without such an overlay, the key of the screen.
 */
const getTopLayerKey = (stack: OverlayEntry[]) =>
  stack.findLast((entry) => !entry.withoutBg && !isHiddenForNow(entry))?.node ?? rootNavigator.getRoutes().at(-1)?.key

/**
 * Renders all open overlays, such as dialogs, panels and tips, above the screens. Other code opens them with
 * `page.showView` or `overlays.showView`.
 */
export class Dialog extends Component<object, { stack: OverlayEntry[] }> {
  override state = { stack: [] as OverlayEntry[] }
  /** The latest stack. `state.stack` lags behind, since React batches state updates. */
  private stack: OverlayEntry[] = []

  private onNavigation = () => {
    this.updateStack(this.stack.filter(({ screen }) => !screen || rootNavigator.isOpen(screen)))
  }

  override componentDidMount() {
    navigationStateListenerCenter.add(this.onNavigation)
  }
  override componentDidUpdate() {
    promptQueue.scheduleNext()
  }
  override componentWillUnmount() {
    navigationStateListenerCenter.remove(this.onNavigation)
  }

  private updateStack(stack: OverlayEntry[]) {
    this.stack = stack
    this.setState({ stack })
  }

  isScreenCovered() {
    return this.stack.some((entry) => !entry.withoutBg && !isHiddenForNow(entry))
  }

  showView(options: OverlayOptions) {
    // Overlays without a background are short tips, which may appear while the user is typing: keep the keyboard open.
    const { view, withoutBg, zIndex, nodeCallback, dontDismissKeyboard = withoutBg, cantBackpress } = options
    const { screen = withoutBg ? null : rootNavigator.getCurrentKey() } = options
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
    this.updateStack([...this.stack, entry].sort((a, b) => a.zIndex - b.zIndex))
    return node
  }

  hideView(node?: number) {
    const entry = this.stack.findLast((open) => (node === undefined ? !isHiddenForNow(open) : open.node === node))
    if (!entry?.withoutBg) Keyboard.dismiss()
    if (!entry || (node === undefined && entry.cantBackpress)) return false
    this.updateStack(this.stack.filter((open) => open !== entry))
    return true
  }

  updateView(node?: number, view?: OverlayElement) {
    if (!node || !view) {
      console.debug('缺少node或dom')
      return
    }
    const element = cloneElement(view, { _viewNode: node })
    this.updateStack(this.stack.map((open) => (open.node === node ? { ...open, view: element } : open)))
  }

  override render() {
    const { stack } = this.state
    const overlays = stack.map((entry) => {
      const { node, view, withoutBg, cantBackpress, back, screen } = entry
      const isHidden = isHiddenForNow(entry)
      const goBack = () => (back.onBack ? back.onBack() : !cantBackpress && this.hideView(node))
      return (
        <BackHandlerContainer key={node} isHidden={isHidden} onBack={goBack}>
          <ErrorBoundary onError={() => this.hideView(node)}>
            <OverlayScreenKeyContext value={screen ?? undefined}>
              <OverlayBackContext value={back}>
                {withoutBg ? view : <View style={[StyleSheet.absoluteFill, isHidden && styles.hidden]}>{view}</View>}
              </OverlayBackContext>
            </OverlayScreenKeyContext>
          </ErrorBoundary>
        </BackHandlerContainer>
      )
    })
    return [...overlays, <SecondTapShield key={`shield of ${getTopLayerKey(stack)}`} />]
  }
}

const styles = StyleSheet.create({ hidden: { display: 'none' } })
