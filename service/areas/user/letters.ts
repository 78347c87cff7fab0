import { type Answers, type Call, Refusal } from '../../call'
import { memberState } from '../../ownState'
import { isNewcomer } from '../../records'
import { publishedRecipes } from '../../shared/lookup'
import { hoursAgo } from '../../shared/time'
import { type Message, openInbox } from './unread'

interface Letter extends Message {
  /** 1 a notice, 2 a recommendation, 3 an announcement, 4 an activity, 5 a prize, 6 an answer to feedback. */
  triggerType: number
  /** Without one the app names the kind. */
  title: string
  message: string
  link: string
}

const FIRST_ID = 14_201

const words: [triggerType: number, title: string, message: string, link?: string][] = [
  [4, '', '秋日烘焙大赛开始投票啦！给你喜欢的作品投上一票，投票也能抽奖。', '/activity/9904'],
  [
    3,
    'Panquo社区公约更新',
    '亲爱的烘焙友：\n\n为了让每一份用心的食谱都被看见，我们更新了社区公约。\n\n一、请发布自己拍摄的照片。\n二、参考了别人的方子，请写明来源。\n三、评论区欢迎提问，也请友善回答。\n\n感谢你和我们一起，把社区变得更香。',
  ],
  [6, '', '你提的“步骤图放大”已经上线，点一下步骤图试试看吧。', '/account/feedback'],
  [5, '', '恭喜你在幸运转盘中抽到 20 Mulbo，已经放进你的账户。'],
  [1, '手机号绑定提醒', '绑定手机号后才能发表评论，换了手机也不会丢失收藏。'],
  [1, '', '欢迎来到Panquo！从一盘曲奇开始，烤箱会给你惊喜的。'],
]

const RECOMMENDATIONS = 8

const letters = memberState((member, state): Letter[] => {
  const recommended = publishedRecipes({ state }).slice(0, RECOMMENDATIONS)
  const past = [
    ...words.slice(0, 4),
    ...recommended.map(({ title, contentId }) => [2, '今天烤什么', title, `/recipe/${contentId}`] as const),
    ...words.slice(4),
  ]
  // Newcomers have only been welcomed.
  const texts = isNewcomer(member) ? past.slice(-1) : past
  return texts.map(([triggerType, title, message, link = ''], index) => ({
    remindId: FIRST_ID + index,
    createTime: isNewcomer(member) ? member.createTime : hoursAgo(5 + 40 * index),
    triggerType,
    title,
    message,
    link,
  }))
})

function openLetters(call: Call) {
  const { count, data } = openInbox(call, 'letter', letters(call))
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

function deleteLetters(call: Call, ids: number[]) {
  if (!ids.length) throw new Refusal('请选择要删除的信息')
  const kept = letters(call).filter(({ remindId }) => !ids.includes(remindId))
  letters(call).splice(0, Number.POSITIVE_INFINITY, ...kept)
}

/** What the service has written to the member. */
export const lettersOf = letters

export const letterAnswers: Answers = {
  'GET /letter/getAll': openLetters,
  'GET /letter/clear': (call) => void letters(call).splice(0),
  'POST /letter/delBatch': (call) => deleteLetters(call, call.texts('letterIds').map(Number)),
}
