import type { Area } from '../../area'
import { expertAnswers } from './experts'
import { medalAnswers } from './medals'
import { moodAnswers } from './moods'
import { signAnswers } from './sign'
import { taskAnswers } from './tasks'

export const signinArea: Area = {
  ids: [15_001, 15_999],
  answers: [signAnswers, taskAnswers, medalAnswers, moodAnswers, expertAnswers],
}
