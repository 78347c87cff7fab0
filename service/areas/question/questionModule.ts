import type { ServiceModule } from '../../serviceModule'
import { invitationHandlers } from './invitations'
import { questionHandlers } from './question'
import { createQuestions } from './questions'

export const questionModule: ServiceModule = {
  idRange: [5001, 6999],
  createContents: createQuestions,
  handlers: [questionHandlers, invitationHandlers],
}
