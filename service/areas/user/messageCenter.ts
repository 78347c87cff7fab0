import { type RemindRow, RemindType } from '@/view/pages/user/remindList/remindTypes'
import type { RemindCount, ShowRemindCount } from '@/view/shared/remindModel'
import type { ApiCall, RequestHandlers } from '../../apiCall'
import { contentTypes, recipeStates } from '../../records'
import { getContents } from '../../shared/lookup'
import { getAuthorFields } from '../../shared/rows'
import { getCourseNotifications } from './courseNotifications'
import { getAnsweredFeedback } from './feedback'
import { getFollowers } from './follows'
import { getLetters } from './letters'
import { notificationGetters } from './notifications'
import { countUnread, type InboxMessage, type InboxName } from './unread'

const NO_MESSAGE_TIME = '0000-00-00 00:00:00'

const actionTexts: Record<number, string> = {
  [RemindType.LIKE]: '点赞了',
  [RemindType.COLLECT]: '收藏了',
  [RemindType.INVITATION]: '邀请你回答',
  [RemindType.WORK]: '交作业啦：',
  [RemindType.REWARD]: '打赏了',
  [RemindType.THANK]: '答谢了你的打赏：',
}

/** Returns the text of a notification, e.g. "小麦点赞了《可颂》" ("小麦 likes 《可颂》"). */
const toNotificationLine = ({ sendClientName, remindType, text, rootContent }: RemindRow) =>
  `${sendClientName}${text ? `：${text}` : `${actionTexts[remindType]}《${rootContent?.coverTitle || '作品'}》`}`

const createInboxSummary = <Name extends InboxName, Row extends InboxMessage>(
  call: ApiCall,
  name: Name,
  messages: Row[],
  toLine: (message: Row) => string,
) =>
  ({
    [`${name}Num`]: countUnread(call, name, messages),
    [`${name}LastTime`]: messages[0]?.createTime ?? NO_MESSAGE_TIME,
    [`${name}LastMsg`]: messages[0] ? toLine(messages[0]) : '',
  }) as Record<`${Name}Num`, number> & Record<`${Name}LastTime` | `${Name}LastMsg`, string>

function getInboxSummaries(call: ApiCall): RemindCount {
  const { clientId } = call.member
  const drafts = getContents(call, contentTypes.recipe).filter(
    (one) => one.state === recipeStates.draft && one.clientId === clientId,
  )
  const show = {
    ...createInboxSummary(call, 'comment', notificationGetters.comment(call), toNotificationLine),
    ...createInboxSummary(call, 'other', notificationGetters.other(call), toNotificationLine),
    ...createInboxSummary(call, 'reward', notificationGetters.reward(call), toNotificationLine),
  }
  return {
    ...show,
    ...createInboxSummary(call, 'question', notificationGetters.question(call), toNotificationLine),
    ...createInboxSummary(
      call,
      'follow',
      getFollowers(call, clientId),
      ({ remindId }) => `${getAuthorFields(call, remindId).clientName}关注了你`,
    ),
    ...createInboxSummary(call, 'letter', getLetters(call), ({ message }) => message),
    ...createInboxSummary(call, 'course', getCourseNotifications(call), ({ text }) => text),
    ...createInboxSummary(call, 'feedback', getAnsweredFeedback(call), () => ''),
    showNum: show.commentNum + show.otherNum + show.rewardNum,
    pointNum: 0,
    recipeDraftNum: drafts.length,
  }
}

function getUnreadReactionCounts(call: ApiCall): ShowRemindCount {
  const { commentNum, otherNum = 0, rewardNum = 0 } = getInboxSummaries(call)
  return { commentNum, otherNum, rewardNum }
}

export const messageCenterHandlers: RequestHandlers = {
  'GET /remind/getAllRemindNum': getInboxSummaries,
  'GET /remind/getAllShowRemindNum': getUnreadReactionCounts,
  'GET /remind/getPopups': () => [],
}
