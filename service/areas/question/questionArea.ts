import type { Area } from '../../area'
import { invitationAnswers } from './invitations'
import { questionAnswers } from './question'
import { createQuestions } from './questions'

export const questionArea: Area = {
  ids: [5001, 6999],
  contents: createQuestions,
  answers: [questionAnswers, invitationAnswers],
}
