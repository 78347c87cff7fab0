import type { ServiceModule } from '../../serviceModule'
import { goodsHandlers } from './goods'
import { groupbuyHandlers } from './groupbuy'
import { orderHandlers } from './orders'
import { pointHandlers } from './points'
import { promotedHandlers } from './promoted'

export const mallModule: ServiceModule = {
  idRange: [16_001, 16_999],
  handlers: [goodsHandlers, orderHandlers, pointHandlers, promotedHandlers, groupbuyHandlers],
}
