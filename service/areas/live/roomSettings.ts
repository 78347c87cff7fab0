import { type Answers, type Call, Refusal } from '../../call'
import { courseAt } from '../../shared/courses'
import { isStaff } from '../../shared/staff'
import { detailsOf } from './lessons'

/** The lesson's details, for those who run its room. */
function ownDetails(call: Call) {
  call.requireLogin()
  const course = courseAt(call)
  if (!isStaff(call, course)) throw new Refusal('只有老师可以操作')
  return detailsOf(call, course)
}

const OVER = 3

/** What the teacher changes from inside the live room. */
export const roomSettingAnswers: Answers = {
  'POST /live/setGag': (call) => {
    const details = ownDetails(call)
    details.isForbid = details.isForbid === 1 ? 2 : 1
  },
  'POST /live/finishPlay': (call) => {
    ownDetails(call).state = OVER
  },
  'POST /course/modShareTag': (call) => {
    const [shareTitle, shareDescription, shareImage] = ['shareTitle', 'shareDescription', 'shareImage'].map((name) =>
      call.text(name),
    )
    Object.assign(ownDetails(call), { shareTitle, shareDescription, shareImage })
  },
}
