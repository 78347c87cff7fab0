export interface WheelTurn {
  deltaX: number
  deltaY: number
  /** The pointer's place, counted from the middle of the view. */
  x: number
  y: number
}

/** The props of a view that follows the mouse wheel. A phone has none. */
export const wheel = (_onTurn: (turn: WheelTurn) => void): object => ({})
