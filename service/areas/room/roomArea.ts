import type { Area } from '../../area'
import { roomAnswers } from './room'
import { openRoom } from './socket'

export const roomArea: Area = {
  ids: [12_001, 12_999],
  answers: [roomAnswers],
  sockets: { '/live/teacher': openRoom },
}
