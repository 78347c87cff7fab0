import type { Area } from '../../area'
import { collectionAnswers } from './collection'
import { createCollections } from './collections'

export const collectionArea: Area = {
  ids: [9001, 9899],
  contents: createCollections,
  answers: [collectionAnswers],
}
