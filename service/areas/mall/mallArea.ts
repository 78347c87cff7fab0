import type { Area } from '../../area'

export const mallArea: Area = {
  ids: [16_001, 16_999],
  answers: [],
}
