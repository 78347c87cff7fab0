import './idleCallbackTimeout.web'

import type { ComponentType } from 'react'
import { AppRegistry, TouchableOpacity } from 'react-native'
import { ErrorAction, ErrorMessage } from '@/core/page/ErrorMessage'
import { pictures } from '@/core/style/pictures'
import { windowMetrics } from './windowMetrics'
import './mouseDragScroll.web'

/** Closes the screen of the outer app that contains this iframe. The outer app treats Escape as the back button. */
const closeOuterScreen = () => window.parent.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }))

const NotFoundPage = () => (
  <ErrorMessage text="抱歉，页面不存在">
    <TouchableOpacity onPress={closeOuterScreen}>
      <ErrorAction icon={pictures.errorBackIcon} label="返回" />
    </TouchableOpacity>
  </ErrorMessage>
)

/** Starts the app in the browser, inside a phone-sized frame if the window is wider than a phone. */
export function mount(name: string, load: () => ComponentType) {
  const rootTag = document.getElementById('root') as HTMLElement
  // Don't start the app inside itself when one of its web views (here: an iframe) opens a page of the app's own
  // website.
  if (window.top !== window) {
    AppRegistry.registerComponent(name, () => NotFoundPage)
    AppRegistry.runApplication(name, { rootTag })
    return
  }
  const isFramed = windowMetrics.width < window.innerWidth
  Object.assign(document.body.style, { margin: '0', background: isFramed ? '#e9e4df' : '#fff', overflow: 'hidden' })
  Object.assign(rootTag.style, {
    display: 'flex',
    position: 'relative',
    // Not `hidden`, which would still let the browser scroll to an input in a sheet that is sliding in.
    overflow: 'clip',
    width: `${windowMetrics.width}px`,
    height: isFramed ? `${windowMetrics.height}px` : '100%',
    // Not a margin, which would make the page higher than the window, so that it could be scrolled.
    top: `${(window.innerHeight - windowMetrics.height) / 2}px`,
    margin: '0 auto',
    borderRadius: isFramed ? '24px' : '0',
    // Makes elements with `position: fixed` relative to this element instead of the window.
    transform: 'translateZ(0)',
  })
  // Remove the browser's outline around the focused text field: the caret is enough.
  const inputStyle = document.createElement('style')
  inputStyle.textContent = 'input, textarea { outline: none }'
  document.head.append(inputStyle)
  if (!isFramed) window.visualViewport?.addEventListener('resize', () => fitAboveKeyboard(rootTag))
  AppRegistry.registerComponent(name, load)
  AppRegistry.runApplication(name, { rootTag })
}

/**
 * Shrinks the app to the space above the on-screen keyboard, as phones do, and keeps the focused field in view. In a
 * browser, the keyboard would otherwise cover the page.
 */
function fitAboveKeyboard(rootTag: HTMLElement) {
  const { height, scale } = window.visualViewport as VisualViewport
  const availableHeight = Math.ceil(height * scale)
  const nextHeight = availableHeight < window.innerHeight ? `${availableHeight}px` : '100%'
  if (nextHeight === rootTag.style.height) return
  rootTag.style.height = nextHeight
  document.activeElement?.scrollIntoView({ block: 'nearest' })
}
