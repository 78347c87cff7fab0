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
  // Phones that draw apps behind the status bar ignore this color: the bar is always transparent there.
  StatusBar.setBackgroundColor?.(current.backgroundColor)
}
