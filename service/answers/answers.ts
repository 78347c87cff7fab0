import type { Answers } from '../call'
import { coreAnswers } from './core'
import { sessionAnswers } from './session'
import { socialAnswers } from './social'

/** Everything that the service answers. */
export const answers: Answers = { ...coreAnswers, ...sessionAnswers, ...socialAnswers }
