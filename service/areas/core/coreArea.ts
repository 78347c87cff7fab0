import type { Area } from '../../area'
import { coreAnswers } from './core'

export const coreArea: Area = {
  answers: [coreAnswers],
}
