import { Component, Fragment, type ReactNode, useLayoutEffect, useRef } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { useScreenKey } from '@/core/navigation/useScreenKey'
import { overlays } from '@/core/overlay/overlays'
import { common } from '@/core/style/common'
import { useStable } from '@/core/util/useStable'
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

/**
 * Shows its children over the whole screen while it is visible, anew each time. It draws nothing in its own place.
 * It belongs to the screen that it stands in, also when it opens behind another one.
 */
export function SlideModal({ visible, fades, onDismiss, children }: SlideModalProps) {
  const node = useRef<number>(undefined)
  const screen = useScreenKey()
  const openings = useRef(0)
  const wasVisible = useRef(false)
  if (visible && !wasVisible.current) openings.current++
  wasVisible.current = visible

  const close = useStable(() => {
    if (node.current) overlays.hideView(node.current)
  })
  const forget = useStable(() => {
    // A page that drops it for a while has it again on return.
    if (!node.current) return
    node.current = undefined
    onDismiss?.()
  })

  // The overlay host draws the children, so it is given them anew after every render.
  useLayoutEffect(() => {
    const panel = (
      <SlidingPanel visible={visible} fades={fades} onHidden={close} onLeave={forget}>
        {/* One that opens while the last one slides away begins anew. */}
        <Fragment key={openings.current}>{children}</Fragment>
      </SlidingPanel>
    )
    if (node.current) overlays.updateView(node.current, panel)
    else if (visible) node.current = overlays.showView({ view: panel, screen })
  })
  useLayoutEffect(
    () => () => {
      const open = node.current
      node.current = undefined
      if (open) overlays.hideView(open)
    },
    [],
  )

  return null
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
