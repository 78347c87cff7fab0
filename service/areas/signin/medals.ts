import type { Medal, MedalSection } from '@/view/pages/signin/medal/medalTypes'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import type { IconName } from '../../pictures/icons'
import { getMedalUrl } from '../../pictures/pictureUrls'
import { contentTypes } from '../../records'
import { getContents, getPublishedRecipes } from '../../shared/lookup'
import { getMarkedIds } from '../../shared/marks'
import { getSigninState } from './signinState'

const FIRST_MEDAL_ID = 15_201

type CountFunction = (call: ApiCall) => number

const getSigninStreak: CountFunction = (call) => getSigninState(call).continueNum
const countDishes: CountFunction = (call) =>
  getContents(call, contentTypes.dish).filter(({ clientId }) => clientId === call.member.clientId).length
const countRecipes: CountFunction = (call) =>
  getPublishedRecipes(call).filter(({ clientId }) => clientId === call.member.clientId).length
const createOwnMarkCounter =
  (mark: 'like' | 'follow'): CountFunction =>
  (call) =>
    getMarkedIds(call, mark, call.member.clientId).length

/** A medal is earned when `count` returns at least `enough`. */
type MedalRule = [name: string, what: IconName, description: string, count: CountFunction, enough: number]

const medalSections: Record<string, MedalRule[]> = {
  签到勋章: [
    ['三日之约', 'seedling', '连续签到3天', getSigninStreak, 3],
    ['五日不歇', 'fire', '连续签到5天', getSigninStreak, 5],
    ['七日全勤', 'calendar', '连续签到7天', getSigninStreak, 7],
    ['满月签到', 'moon-cake', '连续签到30天', getSigninStreak, 30],
  ],
  作品勋章: [
    ['第一炉', 'cookie', '晒出第一个作品', countDishes, 1],
    ['十全十美', 'birthday-cake', '晒出10个作品', countDishes, 10],
    ['方子作者', 'memo', '发布第一道食谱', countRecipes, 1],
  ],
  社区勋章: [
    ['热心点赞', 'red-heart', '给别人点3个赞', createOwnMarkCounter('like'), 3],
    ['好友成群', 'party-popper', '关注3位朋友', createOwnMarkCounter('follow'), 3],
  ],
}

const medalRules = Object.values(medalSections).flat()

function toMedal(call: ApiCall, rule: MedalRule): Medal {
  const [name, what, description, count, enough] = rule
  const isExist = call.visitor ? count(call) >= enough : false
  return {
    medalId: FIRST_MEDAL_ID + medalRules.indexOf(rule),
    name,
    description: `<div style="width: 40%; margin: 40px auto 20px"><img src="${getMedalUrl(what, isExist)}"></div>
      <p style="padding: 0 15px; text-align: center">${description}，就能点亮“${name}”。</p>`,
    image: getMedalUrl(what),
    grayImage: getMedalUrl(what, false),
    isExist,
  }
}

export const medalHandlers: RequestHandlers = {
  'GET /medal/getAll': (call) =>
    Object.entries(medalSections).map(([title, rules]): MedalSection => {
      const data = rules.map((rule) => toMedal(call, rule))
      return { title, num: data.filter(({ isExist }) => isExist).length, data }
    }),

  'GET /medal/get': (call) => {
    const rule = medalRules[call.number('medalId') - FIRST_MEDAL_ID]
    if (!rule) throw new RequestError('勋章不存在')
    return toMedal(call, rule)
  },
}
