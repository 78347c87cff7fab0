import { type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: it opens once and is brought up to date below
  useEffect(() => {
    node.current = overlays.showView({ view: cover })
    return () => {
      if (node.current) overlays.hideView(node.current)
    }
  }, [])
  useEffect(() => {
    if (node.current) overlays.updateView(node.current, cover)
  })
  return null
}

function Cover({ onClose, children }: FullScreenProps & OverlayProps) {
  const close = useRef(onClose)
  close.current = onClose
  useEffect(() => {
    const leave = enterLandscape(() => close.current())
    return () => {
      leave()
      close.current()
    }
  }, [])
  return <View style={styles.cover}>{children}</View>
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, backgroundColor: '#000' } })
