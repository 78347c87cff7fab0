import type { Area } from '../../area'
import { dishAnswers } from './dish'
import { createDishes } from './dishes'

export const dishArea: Area = {
  ids: [3001, 4799],
  contents: createDishes,
  answers: [dishAnswers],
}
