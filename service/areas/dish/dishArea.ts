import type { Area } from '../../area'
import { circleHandlers } from './circle'
import { dishHandlers } from './dish'
import { createDishes } from './dishes'
import { feedHandlers } from './feeds'
import { createReviews } from './reviews'
import { topicHandlers } from './topics'
import { tribeHandlers } from './tribe'

export const dishArea: Area = {
  idRange: [3001, 4799],
  createContents: (state) => [...createDishes(state), ...createReviews(state)],
  handlers: [dishHandlers, circleHandlers, tribeHandlers, feedHandlers, topicHandlers],
}
