import type { ServiceModule } from '../../serviceModule'
import { circleHandlers } from './circle'
import { dishHandlers } from './dish'
import { createDishes } from './dishes'
import { feedHandlers } from './feeds'
import { createToolReviews } from './toolReviews'
import { topicHandlers } from './topics'
import { tribeHandlers } from './tribe'

export const dishModule: ServiceModule = {
  idRange: [3001, 4799],
  createContents: (state) => [...createDishes(state), ...createToolReviews(state)],
  handlers: [dishHandlers, circleHandlers, tribeHandlers, feedHandlers, topicHandlers],
}
