import type { Area } from '../../area'
import { goodsAnswers } from './goods'
import { orderAnswers } from './orders'
import { pointAnswers } from './points'

export const mallArea: Area = {
  ids: [16_001, 16_999],
  answers: [goodsAnswers, orderAnswers, pointAnswers],
}
