import type { ServiceModule } from '../../serviceModule'
import { favoriteSearchHandlers } from './favoriteSearch'
import { goodsHandlers } from './goods'
import { keywordHandlers } from './keywords'
import { searchHandlers } from './search'

export const searchModule: ServiceModule = {
  idRange: [13_001, 13_999],
  handlers: [searchHandlers, keywordHandlers, goodsHandlers, favoriteSearchHandlers],
}
