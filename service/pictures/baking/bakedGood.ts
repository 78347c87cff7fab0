import type { Look } from './paint'

/** How to draw one kind of baked goods. Kinds with both views are shown from the front or from above. */
export interface BakedGood {
  /** Seen from the front, in a square of 100 units. */
  front?: (look: Look) => string
  /** One piece seen from above, around 0, 0, with a radius of 50 units. */
  above?: (look: Look) => string
  /**
   * How many pieces a picture from above shows: a `whole` one, e.g. a cake, several `small` ones, or a few `long` ones
   * next to each other, which are 100 units wide and at most 34 high.
   */
  serving?: 'whole' | 'small' | 'long'
}
