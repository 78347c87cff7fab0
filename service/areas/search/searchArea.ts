import type { Area } from '../../area'

export const searchArea: Area = {
  ids: [13_001, 13_999],
  answers: [],
}
