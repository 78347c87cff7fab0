import type { Area } from '../../area'
import { createArticles } from './articles'

export const guideArea: Area = {
  ids: [7001, 7999],
  contents: createArticles,
  answers: [],
}
