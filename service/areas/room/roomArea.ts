import type { Area } from '../../area'

export const roomArea: Area = {
  ids: [12_001, 12_999],
  answers: [],
}
