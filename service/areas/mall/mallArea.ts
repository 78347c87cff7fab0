import type { Area } from '../../area'
import { goodsAnswers } from './goods'
import { groupbuyAnswers } from './groupbuy'
import { orderAnswers } from './orders'
import { pointAnswers } from './points'
import { promotedAnswers } from './promoted'

export const mallArea: Area = {
  ids: [16_001, 16_999],
  answers: [goodsAnswers, orderAnswers, pointAnswers, promotedAnswers, groupbuyAnswers],
}
