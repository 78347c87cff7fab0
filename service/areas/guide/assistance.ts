import type { Answers } from '../../call'
import { courseAt } from '../../shared/courses'
import { bakersIn } from '../../shared/lookup'
import { authorOf } from '../../shared/rows'

/** A course is free for whom so many friends help. */
const FRIENDS = 3

/** Friends help on the web site, of which there is none here: some students have them all, others are still waiting. */
export const assistanceAnswers: Answers = {
  'GET /education/getActivityAssistance': (call) => {
    const { courseId, coverImage, title, courseType } = courseAt(call, 'courseId')
    const imageOf = (clientId: number) => ({ clientImage: authorOf(call, clientId).clientImage })
    return {
      courseImage: coverImage,
      courseTitle: title,
      courseType,
      masterClient: imageOf(call.number('clientId')),
      joinClient: bakersIn(call.state)
        .slice(0, courseId % (FRIENDS + 1))
        .map(imageOf),
      shareTitle: '',
      shareSummary: '',
    }
  },
}
