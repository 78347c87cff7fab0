import type { Area } from '../../area'
import { discoveryHandlers } from './discovery'
import { homeHandlers } from './home'
import { createVideos } from './videos'

export const homeArea: Area = {
  idRange: [4801, 4999],
  createContents: createVideos,
  handlers: [homeHandlers, discoveryHandlers],
}
