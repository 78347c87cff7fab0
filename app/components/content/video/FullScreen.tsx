import { type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { useStableCallback } from '@/core/util/useStableCallback'
import { enterLandscape } from '@/platform/landscape'

interface FullScreenProps {
  /**
   * Called when full screen ends, e.g. because the user has pressed the phone's back button. The parent must then stop
   * rendering this component.
   */
  onClose(): void
  children: ReactNode
}

/** Shows its children on the whole screen, in landscape, above everything else. Renders nothing in its own place. */
export function FullScreen({ onClose, children }: FullScreenProps) {
  const overlayId = useRef<number>(undefined)
  const cover = <FullScreenOverlay onClose={onClose}>{children}</FullScreenOverlay>

  const open = useStableCallback(() => overlays.showView({ view: cover }))
  useEffect(() => {
    overlayId.current = open()
    return () => {
      if (overlayId.current) overlays.hideView(overlayId.current)
    }
  }, [open])
  useEffect(() => {
    if (overlayId.current) overlays.updateView(overlayId.current, cover)
  })
  // Leave full screen when another screen opens, because other screens need the phone in portrait orientation.
  const isScreenFocused = useIsScreenFocused()
  const leave = useStableCallback(onClose)
  useEffect(() => {
    if (!isScreenFocused) leave()
  }, [isScreenFocused, leave])
  return null
}

function FullScreenOverlay({ onClose, children }: FullScreenProps & OverlayProps) {
  const close = useStableCallback(onClose)
  useEffect(() => {
    const leave = enterLandscape(close)
    return () => {
      leave()
      close()
    }
  }, [close])
  return <View style={styles.cover}>{children}</View>
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, backgroundColor: '#000' } })
