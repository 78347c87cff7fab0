import type { RequestHandlers } from '../../apiCall'
import { getRequestedCourse } from '../../shared/courses'
import { getSampleAuthorIds } from '../../shared/lookup'
import { getAuthorFields } from '../../shared/rows'

/** Number of friends whose help makes a course free. */
const REQUIRED_FRIEND_COUNT = 3

/**
 * Users get a course for free if enough friends help them on Panquo's website. The sample service has no such website,
 * so it makes up how many friends have helped.
 */
export const assistanceHandlers: RequestHandlers = {
  'GET /education/getActivityAssistance': (call) => {
    const { courseId, coverImage, title, courseType } = getRequestedCourse(call, 'courseId')
    const imageOf = (clientId: number) => ({ clientImage: getAuthorFields(call, clientId).clientImage })
    return {
      courseImage: coverImage,
      courseTitle: title,
      courseType,
      masterClient: imageOf(call.number('clientId')),
      joinClient: getSampleAuthorIds(call.state)
        .slice(0, courseId % (REQUIRED_FRIEND_COUNT + 1))
        .map(imageOf),
      shareTitle: '',
      shareSummary: '',
    }
  },
}
