import type { Answers } from '../call'
import { accountAnswers } from './account'
import { activityAnswers } from './activities'
import { bindingAnswers } from './bindings'
import { collectionAnswers } from './collections'
import { coreAnswers } from './core'
import { discoveryAnswers } from './discovery'
import { homeAnswers } from './home'
import { loginAnswers } from './login'
import { messageAnswers } from './messages'
import { recipeAnswers } from './recipes'
import { sessionAnswers } from './session'
import { socialAnswers } from './social'

/** Everything that the service answers. */
export const answers: Answers = {
  ...coreAnswers,
  ...sessionAnswers,
  ...loginAnswers,
  ...bindingAnswers,
  ...accountAnswers,
  ...socialAnswers,
  ...homeAnswers,
  ...messageAnswers,
  ...discoveryAnswers,
  ...recipeAnswers,
  ...collectionAnswers,
  ...activityAnswers,
}
