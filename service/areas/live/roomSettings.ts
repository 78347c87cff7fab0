import { EducationCourseStateEnum } from '@/components/content/educationCodes'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { getRequestedCourse } from '../../shared/courses'
import { isStaff } from '../../shared/staff'
import { getLessonDetails } from './lessons'

function getEditableDetails(call: ApiCall) {
  call.requireLogin()
  const course = getRequestedCourse(call)
  if (!isStaff(call, course)) throw new RequestError('只有老师可以操作')
  return getLessonDetails(call, course)
}

/** Handlers for the settings that teachers and assistants change while they are in the live room. */
export const roomSettingHandlers: RequestHandlers = {
  'POST /live/setGag': (call) => {
    const details = getEditableDetails(call)
    details.isForbid = details.isForbid === 1 ? 2 : 1
  },
  'POST /live/finishPlay': (call) => {
    getEditableDetails(call).state = EducationCourseStateEnum.LIVE_AFTER
  },
  'POST /course/modShareTag': (call) => {
    const [shareTitle, shareDescription, shareImage] = ['shareTitle', 'shareDescription', 'shareImage'].map((name) =>
      call.text(name),
    )
    Object.assign(getEditableDetails(call), { shareTitle, shareDescription, shareImage })
  },
}
