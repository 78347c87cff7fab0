import { Component, type ReactNode } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { overlays } from '@/core/overlay/overlays'
import { common } from '@/core/style/common'
import { nativeDriver } from '@/platform/nativeDriver'

const SLIDE_TIME = 250

export interface SlideModalProps {
  visible: boolean
  /** Fades in and out in its place. */
  fades?: boolean
  /** Called when the panel has left the screen, whatever closed it. */
  onDismiss?: () => void
  children?: ReactNode
}

/** Shows its children over the whole screen while it is visible. It draws nothing in its own place. */
export class SlideModal extends Component<SlideModalProps> {
  private node?: number

  /** The overlay host draws the children, so it is given them anew after every render. */
  private draw() {
    const { visible, fades, children } = this.props
    const panel = (
      <SlidingPanel visible={visible} fades={fades} onHidden={this.close} onLeave={this.forget}>
        {children}
      </SlidingPanel>
    )
    if (this.node) overlays.updateView(this.node, panel)
    else if (visible) this.node = overlays.showView({ view: panel })
  }

  private close = () => {
    if (this.node) overlays.hideView(this.node)
  }

  private forget = () => {
    this.node = undefined
    this.props.onDismiss?.()
  }

  override componentDidMount() {
    this.draw()
  }

  override componentDidUpdate() {
    this.draw()
  }

  override componentWillUnmount() {
    this.close()
  }

  override render() {
    return null
  }
}

interface PanelProps {
  visible: boolean
  fades?: boolean
  onHidden(): void
  onLeave(): void
  children: ReactNode
}

class SlidingPanel extends Component<PanelProps> {
  private offset = new Animated.Value(common.size.height)

  private slide() {
    const { visible, onHidden } = this.props
    const toValue = visible ? 0 : common.size.height
    Animated.timing(this.offset, { toValue, duration: SLIDE_TIME, useNativeDriver: nativeDriver }).start(
      // It has not finished when it was shown again on its way out.
      ({ finished }) => finished && !visible && onHidden(),
    )
  }

  override componentDidMount() {
    this.slide()
  }

  override componentDidUpdate({ visible }: PanelProps) {
    if (visible !== this.props.visible) this.slide()
  }

  override componentWillUnmount() {
    this.props.onLeave()
  }

  override render() {
    const { fades, children } = this.props
    const look = fades
      ? { opacity: this.offset.interpolate({ inputRange: [0, common.size.height], outputRange: [1, 0] }) }
      : { transform: [{ translateY: this.offset }] }
    return <Animated.View style={[StyleSheet.absoluteFill, look]}>{children}</Animated.View>
  }
}
