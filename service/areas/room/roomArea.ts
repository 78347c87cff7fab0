import type { Area } from '../../area'
import { roomHandlers } from './room'
import { handleRoomConnection } from './socket'

export const roomArea: Area = {
  idRange: [12_001, 12_999],
  handlers: [roomHandlers],
  websocketHandlers: { '/live/teacher': handleRoomConnection },
}
