import type { ReactNode } from 'react'
export function ProgressHUD(_props: { isVisible: boolean; isDismissible?: boolean; overlayColor?: string }): ReactNode {
  return null
}
