import type { Area } from '../../area'
import { favoriteSearchHandlers } from './favoriteSearch'
import { goodsHandlers } from './goods'
import { keywordHandlers } from './keywords'
import { searchHandlers } from './search'

export const searchArea: Area = {
  idRange: [13_001, 13_999],
  handlers: [searchHandlers, keywordHandlers, goodsHandlers, favoriteSearchHandlers],
}
