import { StatusBar } from 'react-native'

export interface StatusBarOption {
  style: 'dark-content' | 'light-content'
  backgroundColor: string
}

const defaultStatusBar: StatusBarOption = { style: 'dark-content', backgroundColor: 'transparent' }

let current = defaultStatusBar

export const getStatusBarOption = () => current

export function applyStatusBar(option: Partial<StatusBarOption> = {}) {
  current = { ...defaultStatusBar, ...option }
  StatusBar.setBarStyle(current.style)
  // The bar is translucent and takes its colour from the screen below it wherever the phone draws edge to edge.
  StatusBar.setBackgroundColor?.(current.backgroundColor)
}
