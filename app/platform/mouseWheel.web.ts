import type { MouseWheelEvent } from './mouseWheel'

export const getMouseWheelProps = (onMouseWheel: (turn: MouseWheelEvent) => void) => ({
  onWheel({ deltaX, deltaY, clientX, clientY, currentTarget }: React.WheelEvent) {
    const { left, top, width, height } = currentTarget.getBoundingClientRect()
    onMouseWheel({ deltaX, deltaY, x: clientX - left - width / 2, y: clientY - top - height / 2 })
  },
})
