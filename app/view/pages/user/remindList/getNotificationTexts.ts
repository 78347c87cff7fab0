import { ContentType } from '@/core/router/getPageType'
import { type Remind, RemindType } from './remindTypes'

const CONTENT_TYPE_LABELS: Record<number, string> = {
  [ContentType.ARTICLE]: '文章',
  [ContentType.RECIPE]: '食谱',
  [ContentType.COLLECTION]: '合集',
  [ContentType.DISH]: '作品',
  [ContentType.ACTIVITY]: '活动',
  [ContentType.QUESTION]: '问题',
  [ContentType.ANSWER]: '答案',
}

export const getContentTypeText = (type = 0) => CONTENT_TYPE_LABELS[type] ?? ''

const PHRASES_BY_REMIND_TYPE: Record<number, string> = {
  [RemindType.COMMENT]: '评论了你的(content)',
  [RemindType.LIKE]: '点赞了你的(content)',
  [RemindType.COLLECT]: '收藏了你的(content)',
  [RemindType.FOLLOW]: '关注了你的(content)',
  [RemindType.ANSWER]: '回答了你的问题',
  [RemindType.SUPPORT]: '支持了你的(content)',
  [RemindType.INVITATION]: '邀请了你回答(content)',
  [RemindType.WORK]: '在你的(content)下发布了作品',
  [RemindType.REWARD]: '打赏了你的(content)',
  [RemindType.THANK]: '答谢了你的打赏',
}

/** Used in place of the content type ("recipe", "question", …) if the content has been deleted. */
const DELETED_CONTENT_LABEL = '内容'

interface NotificationTexts {
  /** Describes the sender's action, e.g. "关注了你" (follows you). Shown after the sender's name. */
  phrase: string
  /** The text that the sender has written. */
  text?: string
  /** The question or answer that the notification is about. */
  question?: string
  /** Maximum number of lines of `question`, 3 by default. */
  questionLines?: number
  /** The user's own comment that the sender has replied to. */
  ownComment?: string
}

export function getNotificationTexts(remind: Remind): NotificationTexts {
  const { remindType, rootContent: root, text } = remind
  if (remindType === RemindType.FOLLOW && !root) return { phrase: '关注了你' }
  const content = root?.contentId ? getContentTypeText(root.type) : DELETED_CONTENT_LABEL
  const phrase = PHRASES_BY_REMIND_TYPE[remindType]?.replace('(content)', content) ?? ''
  if (remindType === RemindType.COMMENT) return { phrase, text, ...getReplyTexts(remind) }
  if (remindType === RemindType.ANSWER) return { phrase, text, question: root?.coverTitle, questionLines: 1 }
  if (root?.type === ContentType.QUESTION) return { phrase, question: root.coverTitle }
  if (root?.type === ContentType.ANSWER) return { phrase, question: root.coverSummary }
  return { phrase }
}

/** Returns the texts for a reply to the user's comment or answer, or an empty object for a comment on other content. */
function getReplyTexts({ rootContent: root, commentContent }: Remind): Partial<NotificationTexts> {
  const phrase = '回复了你的评论'
  const ownComment = commentContent?.coverSummary
  if (root?.type === ContentType.ANSWER) {
    const isAnswerItself = ownComment === root.coverSummary
    return {
      phrase,
      question: isAnswerItself ? root.coverTitle : root.coverSummary,
      questionLines: 1,
      ownComment: ownComment || root.coverSummary,
    }
  }
  return !commentContent || commentContent.contentId === root?.contentId ? {} : { phrase, ownComment }
}
