import type { Area } from '../../area'
import { circleAnswers } from './circle'
import { dishAnswers } from './dish'
import { createDishes } from './dishes'
import { feedAnswers } from './feeds'
import { createReviews } from './reviews'
import { topicAnswers } from './topics'
import { tribeAnswers } from './tribe'

export const dishArea: Area = {
  ids: [3001, 4799],
  contents: (state) => [...createDishes(state), ...createReviews(state)],
  answers: [dishAnswers, circleAnswers, tribeAnswers, feedAnswers, topicAnswers],
}
