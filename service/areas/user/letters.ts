import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { isNewMember } from '../../records'
import { getPublishedRecipes } from '../../shared/lookup'
import { formatHoursAgo } from '../../shared/time'
import { createMemberStateGetter } from '../../stateGetters'
import { type InboxMessage, openInbox } from './unread'

interface Letter extends InboxMessage {
  /** 1 notice, 2 recommendation, 3 announcement, 4 activity, 5 prize, 6 reply to feedback. */
  triggerType: number
  /** If empty, the app shows the name of the letter's type instead. */
  title: string
  message: string
  link: string
}

const FIRST_ID = 14_201

const letterTexts: [triggerType: number, title: string, message: string, link?: string][] = [
  [4, '', '家庭烘焙大赛开始投票啦！给你喜欢的作品投上一票，投票也能抽奖。', '/activity/9904'],
  [
    3,
    'Panquo社区公约更新',
    '亲爱的烘焙友：\n\n为了让每一份用心的食谱都被看见，我们更新了社区公约。\n\n一、请发布自己拍摄的照片。\n二、参考了别人的方子，请写明来源。\n三、评论区欢迎提问，也请友善回答。\n\n感谢你和我们一起，把社区变得更香。',
  ],
  [6, '', '你提的“步骤图放大”已经上线，点一下步骤图试试看吧。', '/account/feedback'],
  [5, '', '恭喜你在幸运转盘中抽到 88 Mulbo，已经放进你的账户。'],
  [1, '手机号绑定提醒', '绑定手机号后才能发表评论，换了手机也不会丢失收藏。'],
  [1, '', '欢迎来到Panquo！从一盘曲奇开始，烤箱会给你惊喜的。'],
]

const RECOMMENDATION_LETTER_COUNT = 8

const getStoredLetters = createMemberStateGetter((member, state): Letter[] => {
  const recommended = getPublishedRecipes({ state }).slice(0, RECOMMENDATION_LETTER_COUNT)
  const past = [
    ...letterTexts.slice(0, 4),
    ...recommended.map(({ title, contentId }) => [2, '今天烤什么', title, `/recipe/${contentId}`] as const),
    ...letterTexts.slice(4),
  ]
  // New members only get the welcome letter.
  const texts = isNewMember(member) ? past.slice(-1) : past
  return texts.map(([triggerType, title, message, link = ''], index) => ({
    remindId: FIRST_ID + index,
    createTime: isNewMember(member) ? member.createTime : formatHoursAgo(5 + 40 * index),
    triggerType,
    title,
    message,
    link,
  }))
})

function openLetters(call: ApiCall) {
  const { count, data } = openInbox(call, 'letter', getStoredLetters(call))
  return {
    count,
    data: data.map(({ remindId, createTime, isRead, ...letter }) => ({
      ...letter,
      letterId: remindId,
      postTime: createTime,
      isRead: isRead ? 2 : 1,
    })),
  }
}

function deleteLetters(call: ApiCall, ids: number[]) {
  if (!ids.length) throw new RequestError('请选择要删除的信息')
  const kept = getStoredLetters(call).filter(({ remindId }) => !ids.includes(remindId))
  getStoredLetters(call).splice(0, Number.POSITIVE_INFINITY, ...kept)
}

/** Official messages that Panquo has sent to the member, newest first. */
export const getLetters = getStoredLetters

export const letterHandlers: RequestHandlers = {
  'GET /letter/getAll': openLetters,
  'GET /letter/clear': (call) => void getStoredLetters(call).splice(0),
  'POST /letter/delBatch': (call) => deleteLetters(call, call.texts('letterIds').map(Number)),
}
