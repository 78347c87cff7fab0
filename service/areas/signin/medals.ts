import type { Medal, MedalSection } from '@/view/pages/signin/medal/medalTypes'
import { type Answers, type Call, Refusal } from '../../call'
import { medal } from '../../pictures/addresses'
import type { IconName } from '../../pictures/icons'
import { kinds } from '../../records'
import { contentsOf } from '../../shared/lookup'
import { markedBy } from '../../shared/marks'
import { signsOf } from './signs'

const FIRST_MEDAL_ID = 15_201

type Count = (call: Call) => number

const signedDays: Count = (call) => signsOf(call).continueNum
const posts =
  (kind: typeof kinds.recipe | typeof kinds.dish): Count =>
  (call) =>
    contentsOf(call, kind).filter(({ clientId }) => clientId === call.member.clientId).length
const marks =
  (mark: 'like' | 'follow'): Count =>
  (call) =>
    markedBy(call, mark, call.member.clientId).length

/** What earns a medal: so many of something. */
type Rule = [name: string, what: IconName, description: string, count: Count, enough: number]

const sections: Record<string, Rule[]> = {
  签到勋章: [
    ['三日之约', 'seedling', '连续签到3天', signedDays, 3],
    ['五日不歇', 'fire', '连续签到5天', signedDays, 5],
    ['七日全勤', 'calendar', '连续签到7天', signedDays, 7],
    ['满月签到', 'moon-cake', '连续签到30天', signedDays, 30],
  ],
  作品勋章: [
    ['第一炉', 'cookie', '晒出第一个作品', posts(kinds.dish), 1],
    ['十全十美', 'birthday-cake', '晒出10个作品', posts(kinds.dish), 10],
    ['方子作者', 'memo', '发布第一道食谱', posts(kinds.recipe), 1],
  ],
  社区勋章: [
    ['热心点赞', 'red-heart', '给别人点3个赞', marks('like'), 3],
    ['好友成群', 'party-popper', '关注3位朋友', marks('follow'), 3],
  ],
}

const rules = Object.values(sections).flat()

function medalRecord(call: Call, rule: Rule): Medal {
  const [name, what, description, count, enough] = rule
  return {
    medalId: FIRST_MEDAL_ID + rules.indexOf(rule),
    name,
    description: `<p style="padding: 15px">${description}，就能点亮“${name}”。</p>`,
    image: medal(what),
    grayImage: medal(what, false),
    isExist: call.visitor ? count(call) >= enough : false,
  }
}

export const medalAnswers: Answers = {
  'GET /medal/getAll': (call) =>
    Object.entries(sections).map(([title, rules]): MedalSection => {
      const data = rules.map((rule) => medalRecord(call, rule))
      return { title, num: data.filter(({ isExist }) => isExist).length, data }
    }),

  'GET /medal/get': (call) => {
    const rule = rules[call.number('medalId') - FIRST_MEDAL_ID]
    if (!rule) throw new Refusal('勋章不存在')
    return medalRecord(call, rule)
  },
}
