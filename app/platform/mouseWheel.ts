export interface MouseWheelEvent {
  deltaX: number
  deltaY: number
  /** Position of the mouse pointer, in pixels from the center of the view. */
  x: number
  y: number
}

/** Returns props that make a view react to the mouse wheel. Empty on phones, which have none. */
export const getMouseWheelProps = (_onWheel: (turn: MouseWheelEvent) => void): object => ({})
