import './idleLimit.web'

import type { ComponentType } from 'react'
import { AppRegistry } from 'react-native'
import { frame } from './frame'
import './sidewaysDrag.web'

export function mount(name: string, load: () => ComponentType) {
  // A page of ours that an in-app web view shows must not start the app inside itself.
  if (window.top !== window) {
    document.body.textContent = '页面不存在'
    Object.assign(document.body.style, {
      paddingTop: '40vh',
      textAlign: 'center',
      font: '15px sans-serif',
      color: '#8d8d8d',
    })
    return
  }
  const rootTag = document.getElementById('root') as HTMLElement
  const isFramed = frame.width < window.innerWidth
  Object.assign(document.body.style, { margin: '0', background: isFramed ? '#e9e4df' : '#fff', overflow: 'hidden' })
  Object.assign(rootTag.style, {
    display: 'flex',
    position: 'relative',
    // A hidden overflow would still scroll to an input that slides in with its sheet.
    overflow: 'clip',
    width: `${frame.width}px`,
    height: isFramed ? `${frame.height}px` : '100%',
    // A margin would make the page higher than the window, and so scroll.
    top: `${(window.innerHeight - frame.height) / 2}px`,
    margin: '0 auto',
    borderRadius: isFramed ? '24px' : '0',
    // Makes the frame the box that fixed elements are placed in.
    transform: 'translateZ(0)',
  })
  // The cursor shows where one types.
  const inputStyle = document.createElement('style')
  inputStyle.textContent = 'input, textarea { outline: none }'
  document.head.append(inputStyle)
  if (!isFramed) window.visualViewport?.addEventListener('resize', () => endAboveKeyboard(rootTag))
  AppRegistry.registerComponent(name, load)
  AppRegistry.runApplication(name, { rootTag })
}

/** The keyboard lies over a browser's page: as on a phone, the app makes room for it and keeps the field in view. */
function endAboveKeyboard(rootTag: HTMLElement) {
  const { height, scale } = window.visualViewport as VisualViewport
  const free = Math.ceil(height * scale)
  const next = free < window.innerHeight ? `${free}px` : '100%'
  if (next === rootTag.style.height) return
  rootTag.style.height = next
  document.activeElement?.scrollIntoView({ block: 'nearest' })
}
