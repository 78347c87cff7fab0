import { Component, Fragment, type ReactNode, useLayoutEffect, useRef } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { useScreenKey } from '@/core/navigation/useScreenKey'
import { overlays } from '@/core/overlay/overlays'
import { common } from '@/core/style/common'
import { useStableCallback } from '@/core/util/useStableCallback'
import { supportsNativeDriver } from '@/platform/nativeDriver'

const SLIDE_DURATION_MS = 250

export interface SlideModalProps {
  visible: boolean
  fades?: boolean
  /** Called when the modal has closed, whether by `visible` or by the phone's back button. */
  onDismiss?: () => void
  children?: ReactNode
}

/**
 * A full-screen modal that slides in from the bottom. Its children are mounted anew each time it opens. While another
 * screen is open, the modal is hidden.
 */
export function SlideModal({ visible, fades, onDismiss, children }: SlideModalProps) {
  const node = useRef<number>(undefined)
  const screen = useScreenKey()
  const openCount = useRef(0)
  const wasVisible = useRef(false)
  if (visible && !wasVisible.current) openCount.current++
  wasVisible.current = visible

  const close = useStableCallback(() => {
    if (node.current) overlays.hideView(node.current)
  })
  const handleClosed = useStableCallback(() => {
    // Don't call `onDismiss` if this component has unmounted: pages in the background may unmount their content, and
    // the modal should be open again when the user returns.
    if (!node.current) return
    node.current = undefined
    onDismiss?.()
  })

  // The children are rendered outside of this component, above all screens. So pass them on again after every render.
  useLayoutEffect(() => {
    const panel = (
      <SlidingPanel visible={visible} fades={fades} onHidden={close} onLeave={handleClosed}>
        {/* The key remounts the children if the modal is reopened while it's still sliding out. */}
        <Fragment key={openCount.current}>{children}</Fragment>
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

interface SlidingPanelProps {
  visible: boolean
  fades?: boolean
  onHidden(): void
  onLeave(): void
  children: ReactNode
}

class SlidingPanel extends Component<SlidingPanelProps> {
  private offset = new Animated.Value(common.size.height)

  private slide() {
    const { visible, onHidden } = this.props
    const toValue = visible ? 0 : common.size.height
    Animated.timing(this.offset, { toValue, duration: SLIDE_DURATION_MS, useNativeDriver: supportsNativeDriver }).start(
      // `finished` is false if the modal was reopened while it was sliding out: then it must stay open.
      ({ finished }) => finished && !visible && onHidden(),
    )
  }

  override componentDidMount() {
    this.slide()
  }

  override componentDidUpdate({ visible }: SlidingPanelProps) {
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
