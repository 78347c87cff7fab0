import type { Area } from '../../area'
import { discoveryAnswers } from './discovery'
import { homeAnswers } from './home'
import { createVideos } from './videos'

export const homeArea: Area = {
  ids: [4801, 4999],
  contents: createVideos,
  answers: [homeAnswers, discoveryAnswers],
}
