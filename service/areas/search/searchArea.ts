import type { Area } from '../../area'
import { collectedAnswers } from './collected'
import { goodsAnswers } from './goods'
import { keywordAnswers } from './keywords'
import { searchAnswers } from './search'

export const searchArea: Area = {
  ids: [13_001, 13_999],
  answers: [searchAnswers, keywordAnswers, goodsAnswers, collectedAnswers],
}
