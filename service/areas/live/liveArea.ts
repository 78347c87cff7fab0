import type { Area } from '../../area'

export const liveArea: Area = {
  ids: [11_001, 11_999],
  answers: [],
}
