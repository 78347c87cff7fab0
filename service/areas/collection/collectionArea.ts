import type { Area } from '../../area'
import { collectionHandlers } from './collection'
import { createCollections } from './collections'

export const collectionArea: Area = {
  idRange: [9001, 9899],
  createContents: createCollections,
  handlers: [collectionHandlers],
}
