import type { RefObject } from 'react'
import type { MouseWheelEvent } from '@/platform/mouseWheel'

interface ZoomTransform {
  scale: number
  translateX: number
  translateY: number
}

interface Zoomable<State> {
  getState(): State & { maxScale: number }
  setTransformState(state: State, animate: boolean): void
}

/** Keeps the point below the mouse pointer where it is. */
export function zoomByWheel<State extends ZoomTransform>(
  zoom: RefObject<Zoomable<State> | null>,
  { deltaY, x, y }: MouseWheelEvent,
) {
  if (!zoom.current) return
  const state = zoom.current.getState()
  const scale = Math.min(Math.max(state.scale * 1.002 ** -deltaY, 1), state.maxScale)
  const growth = scale / state.scale
  const translateX = x - (x - state.translateX) * growth
  const translateY = y - (y - state.translateY) * growth
  zoom.current.setTransformState({ ...state, scale, translateX, translateY }, false)
}
