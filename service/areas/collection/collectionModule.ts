import type { ServiceModule } from '../../serviceModule'
import { collectionHandlers } from './collection'
import { createCollections } from './collections'

export const collectionModule: ServiceModule = {
  idRange: [9001, 9899],
  createContents: createCollections,
  handlers: [collectionHandlers],
}
