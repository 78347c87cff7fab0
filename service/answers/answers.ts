import type { Answers } from '../call'
import { activityAnswers } from './activities'
import { collectionAnswers } from './collections'
import { coreAnswers } from './core'
import { discoveryAnswers } from './discovery'
import { homeAnswers } from './home'
import { recipeAnswers } from './recipes'
import { sessionAnswers } from './session'
import { socialAnswers } from './social'

/** Everything that the service answers. */
export const answers: Answers = {
  ...coreAnswers,
  ...sessionAnswers,
  ...socialAnswers,
  ...homeAnswers,
  ...discoveryAnswers,
  ...recipeAnswers,
  ...collectionAnswers,
  ...activityAnswers,
}
