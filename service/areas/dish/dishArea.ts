import type { Area } from '../../area'
import { circleAnswers } from './circle'
import { dishAnswers } from './dish'
import { createDishes } from './dishes'
import { feedAnswers } from './feeds'
import { topicAnswers } from './topics'
import { tribeAnswers } from './tribe'
import { createTests } from './tribes'

export const dishArea: Area = {
  ids: [3001, 4799],
  contents: (state) => [...createDishes(state), ...createTests(state)],
  answers: [dishAnswers, circleAnswers, tribeAnswers, feedAnswers, topicAnswers],
}
