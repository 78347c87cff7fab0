import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { createAlipayOrder, createWechatOrder } from '../../payments'
import {
  enroll,
  getPriceForUser,
  getRequestedCourse,
  getRequestedEnrolledCourse,
  isEnrolled,
} from '../../shared/courses'
import { getBalance, getTransactions, spend } from '../../shared/wallet'
import { createMemberStateGetter } from '../../stateGetters'
import { isLessonPasswordCorrect } from '../live/lessons'

const getOwnRatings = createMemberStateGetter(() => new Map<number, { grade: number; text: string }>())
const getCourseWishes = createMemberStateGetter((): string[] => [])

function getRequestedCourseForSale(call: ApiCall) {
  const course = getRequestedCourse(call)
  if (isEnrolled(call, course)) throw new RequestError('你已经购买过该课程')
  if (!isLessonPasswordCorrect(call, course)) throw new RequestError('该课程需要密码')
  return { course, price: getPriceForUser(call, course) }
}

function rateCourse(call: ApiCall) {
  const { courseId } = getRequestedEnrolledCourse(call)
  const grade = call.number('scoreGrade')
  if (!grade) throw new RequestError('请选择评分')
  if (getOwnRatings(call).has(courseId)) throw new RequestError('你已经评价过了')
  getOwnRatings(call).set(courseId, { grade, text: call.text('evaluateContent') })
}

export const courseHandlers: RequestHandlers = {
  'POST /course/addWantLearn': (call) => {
    const name = call.text('courseName').trim()
    if (!name) throw new RequestError('请输入想学的课程')
    getCourseWishes(call).push(name)
  },

  'GET /course/wechatAppBuy': (call) => {
    const { course, price } = getRequestedCourseForSale(call)
    return createWechatOrder(call, (buyer) => enroll(buyer, course, price))
  },
  'GET /course/alipayAppBuy': (call) => {
    const { course, price } = getRequestedCourseForSale(call)
    return createAlipayOrder(call, (buyer) => enroll(buyer, course, price))
  },
  'POST /course/coinBuy': (call) => {
    const { course, price } = getRequestedCourseForSale(call)
    spend(call, 'coin', price, `购买课程《${course.title}》`)
    enroll(call, course, price)
  },
  'GET /coin/getClientCoinTotal': (call) => ({ totalCoin: getBalance(call, 'coin') }),
  'GET /coin/getClientCoinHistory': (call) =>
    call.paginate(getTransactions(call, 'coin'), ({ id, amount, description, createTime }) => ({
      coinClientId: id,
      type: amount > 0 ? 1 : 2,
      coin: Math.abs(amount),
      description,
      createTime,
    })).data,

  'POST /education/isFirstScore': (call) => ({ isFirst: !getOwnRatings(call).has(getRequestedCourse(call).courseId) }),
  'POST /education/setCourseScore': rateCourse,
}
