import type { ServiceModule } from '../../serviceModule'
import { roomHandlers } from './room'
import { handleRoomConnection } from './socket'

export const roomModule: ServiceModule = {
  idRange: [12_001, 12_999],
  handlers: [roomHandlers],
  websocketHandlers: { '/live/teacher': handleRoomConnection },
}
