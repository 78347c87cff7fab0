import type { ReactNode } from 'react'
import type { OverlayProps } from '@/core/overlay/Dialog'
export interface AlertButton {
  text: string
  onPress?: () => void
}
export function AlertView(
  _props: OverlayProps & { title?: string; text?: string; buttons?: AlertButton[] },
): ReactNode {
  return null
}
