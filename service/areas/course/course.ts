import { type Answers, type Call, Refusal } from '../../call'
import { memberState } from '../../ownState'
import { alipayOrder, wechatOrder } from '../../payments'
import { courseAt, enrol, isEnrolled, ownCourseAt, priceFor } from '../../shared/courses'
import { balance, entriesOf, spend } from '../../shared/wallet'
import { knowsPassword } from '../live/lessons'

const scores = memberState(() => new Map<number, { grade: number; text: string }>())
const wishes = memberState((): string[] => [])

/** The course that the visitor is about to buy, and what it costs them. */
function courseForSale(call: Call) {
  const course = courseAt(call)
  if (isEnrolled(call, course)) throw new Refusal('你已经购买过该课程')
  if (!knowsPassword(call, course)) throw new Refusal('该课程需要密码')
  return { course, price: priceFor(call, course) }
}

function score(call: Call) {
  const { courseId } = ownCourseAt(call)
  const grade = call.number('scoreGrade')
  if (!grade) throw new Refusal('请选择评分')
  if (scores(call).has(courseId)) throw new Refusal('你已经评价过了')
  scores(call).set(courseId, { grade, text: call.text('evaluateContent') })
}

export const courseAnswers: Answers = {
  'POST /course/addWantLearn': (call) => {
    const name = call.text('courseName').trim()
    if (!name) throw new Refusal('请输入想学的课程')
    wishes(call).push(name)
  },

  'GET /course/wechatAppBuy': (call) => {
    const { course, price } = courseForSale(call)
    return wechatOrder(call, (buyer) => enrol(buyer, course, price))
  },
  'GET /course/alipayAppBuy': (call) => {
    const { course, price } = courseForSale(call)
    return alipayOrder(call, (buyer) => enrol(buyer, course, price))
  },
  'POST /course/coinBuy': (call) => {
    const { course, price } = courseForSale(call)
    spend(call, 'coin', price, `购买课程《${course.title}》`)
    enrol(call, course, price)
  },
  'GET /coin/getClientCoinTotal': (call) => ({ totalCoin: balance(call, 'coin') }),
  'GET /coin/getClientCoinHistory': (call) =>
    call.page(entriesOf(call, 'coin'), ({ id, amount, description, createTime }) => ({
      coinClientId: id,
      type: amount > 0 ? 1 : 2,
      coin: Math.abs(amount),
      description,
      createTime,
    })).data,

  'POST /education/isFirstScore': (call) => ({ isFirst: !scores(call).has(courseAt(call).courseId) }),
  'POST /education/setCourseScore': score,
}
