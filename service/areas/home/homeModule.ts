import type { ServiceModule } from '../../serviceModule'
import { discoveryHandlers } from './discovery'
import { homeHandlers } from './home'
import { createVideos } from './videos'

export const homeModule: ServiceModule = {
  idRange: [4801, 4999],
  createContents: createVideos,
  handlers: [homeHandlers, discoveryHandlers],
}
