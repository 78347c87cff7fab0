import { type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useIsInFront } from '@/core/navigation/useIsInFront'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { useStable } from '@/core/util/useStable'
import { enterLandscape } from '@/platform/landscape'

interface FullScreenProps {
  /** The user has left it with the phone's back button. */
  onClose(): void
  children: ReactNode
}

/** Shows its content above everything else, on the whole screen. In its own place it draws nothing. */
export function FullScreen({ onClose, children }: FullScreenProps) {
  const node = useRef<number>(undefined)
  const cover = <Cover onClose={onClose}>{children}</Cover>

  const open = useStable(() => overlays.showView({ view: cover }))
  useEffect(() => {
    node.current = open()
    return () => {
      if (node.current) overlays.hideView(node.current)
    }
  }, [open])
  useEffect(() => {
    if (node.current) overlays.updateView(node.current, cover)
  })
  // Another screen needs the phone upright.
  const isInFront = useIsInFront()
  const leave = useStable(onClose)
  useEffect(() => {
    if (!isInFront) leave()
  }, [isInFront, leave])
  return null
}

function Cover({ onClose, children }: FullScreenProps & OverlayProps) {
  const close = useStable(onClose)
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
