import { type RemindRow, RemindType } from '@/view/pages/user/remindList/remindTypes'
import type { RemindCount, ShowRemindCount } from '@/view/shared/remindModel'
import type { Answers, Call } from '../../call'
import { kinds } from '../../records'
import { contentsOf } from '../../shared/lookup'
import { authorOf } from '../../shared/rows'
import { courseReminds } from './courseNotices'
import { feedbackAnswered } from './feedback'
import { followersOf } from './follows'
import { lettersOf } from './letters'
import { reminds } from './reminds'
import { countUnread, type Inbox, type Message } from './unread'

const DRAFT = 1
const NEVER = '0000-00-00 00:00:00'

const deeds: Record<number, string> = {
  [RemindType.LIKE]: '点赞了',
  [RemindType.COLLECT]: '收藏了',
  [RemindType.INVITATION]: '邀请你回答',
  [RemindType.WORK]: '交作业啦：',
  [RemindType.REWARD]: '打赏了',
  [RemindType.THANK]: '答谢了你的打赏：',
}

/** A notification in one line. */
const lineOf = ({ sendClientName, remindType, text, rootContent }: RemindRow) =>
  `${sendClientName}${text ? `：${text}` : `${deeds[remindType]}《${rootContent?.coverTitle || '作品'}》`}`

/** What the message centre tells of a list: how much is unread, and the newest message. */
const news = <Name extends Inbox, Row extends Message>(
  call: Call,
  name: Name,
  messages: Row[],
  toLine: (message: Row) => string,
) =>
  ({
    [`${name}Num`]: countUnread(call, name, messages),
    [`${name}LastTime`]: messages[0]?.createTime ?? NEVER,
    [`${name}LastMsg`]: messages[0] ? toLine(messages[0]) : '',
  }) as Record<`${Name}Num`, number> & Record<`${Name}LastTime` | `${Name}LastMsg`, string>

function remindCount(call: Call): RemindCount {
  const { clientId } = call.member
  const drafts = contentsOf(call, kinds.recipe).filter((one) => one.state === DRAFT && one.clientId === clientId)
  const show = {
    ...news(call, 'comment', reminds.comment(call), lineOf),
    ...news(call, 'other', reminds.other(call), lineOf),
    ...news(call, 'reward', reminds.reward(call), lineOf),
  }
  return {
    ...show,
    ...news(call, 'question', reminds.question(call), lineOf),
    ...news(
      call,
      'follow',
      followersOf(call, clientId),
      ({ remindId }) => `${authorOf(call, remindId).clientName}关注了你`,
    ),
    ...news(call, 'letter', lettersOf(call), ({ message }) => message),
    ...news(call, 'course', courseReminds(call), ({ text }) => text),
    ...news(call, 'feedback', feedbackAnswered(call), () => ''),
    showNum: show.commentNum + show.otherNum + show.rewardNum,
    pointNum: 0,
    recipeDraftNum: drafts.length,
  }
}

function showRemindCount(call: Call): ShowRemindCount {
  const { commentNum, otherNum = 0, rewardNum = 0 } = remindCount(call)
  return { commentNum, otherNum, rewardNum }
}

/** What waits for the member. */
export const messageAnswers: Answers = {
  'GET /remind/getAllRemindNum': remindCount,
  'GET /remind/getAllShowRemindNum': showRemindCount,
  'GET /remind/getPopups': () => [],
}
