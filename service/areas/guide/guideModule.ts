import type { ServiceModule } from '../../serviceModule'
import { articleHandlers, createArticles } from './articles'
import { assistanceHandlers } from './assistance'
import { guideHandlers } from './guide'
import { createGuideVideos } from './guideVideos'

export const guideModule: ServiceModule = {
  idRange: [7001, 7999],
  createContents: (state) => [...createArticles(state), ...createGuideVideos(state)],
  handlers: [guideHandlers, articleHandlers, assistanceHandlers],
}
