import type { MouseEvent } from 'react'

export const keepFocusProps = { onMouseDown: (event: MouseEvent) => event.preventDefault() }
