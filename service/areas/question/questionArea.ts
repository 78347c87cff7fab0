import type { Area } from '../../area'
import { invitationHandlers } from './invitations'
import { questionHandlers } from './question'
import { createQuestions } from './questions'

export const questionArea: Area = {
  idRange: [5001, 6999],
  createContents: createQuestions,
  handlers: [questionHandlers, invitationHandlers],
}
