import type { MouseEvent } from 'react'

export const keepsFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() }
