/*
 * Turns a notification into the phrase after the sender's name and the texts quoted below it. The
 * type picks a phrase template, the root content fills its gap, and replies to the user's comments
 * then get a phrase of their own.
 */
import { ContentType } from '@/core/router/getPageType'
import { type Remind, RemindType } from './remindTypes'

const CONTENT_TYPES: Record<number, string> = {
  [ContentType.ARTICLE]: '文章',
  [ContentType.RECIPE]: '食谱',
  [ContentType.COLLECTION]: '合集',
  [ContentType.DISH]: '作品',
  [ContentType.ACTIVITY]: '活动',
  [ContentType.QUESTION]: '问题',
  [ContentType.ANSWER]: '答案',
}

/**
 * An unknown type gives an empty string, so the phrase simply lacks the noun.
 */
export const getContentTypeText = (type = 0) => CONTENT_TYPES[type] ?? ''

/**
 * "(content)" is replaced by the noun for the content type, e.g. 点赞了你的食谱 for a liked recipe.
 */
const PHRASES: Record<number, string> = {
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

/** Stands for what has been deleted since. */
const GONE = '内容'

/** How a notification reads. */
interface Description {
  /** Follows the sender's name. */
  phrase: string
  /** What the sender has written. */
  text?: string
  /** The question or the answer that it is about, in so many lines. */
  question?: string
  questionLines?: number
  ownComment?: string
}

/**
 * The order of the cases matters: comments and answers return before the general checks of the
 * root type, which would drop `text`. An unknown type of notification gets an empty phrase but
 * still quotes a question or an answer.
 */
export function describeRemind(remind: Remind): Description {
  const { remindType, rootContent: root, text } = remind
  if (remindType === RemindType.FOLLOW && !root) return { phrase: '关注了你' }
  const content = root?.contentId ? getContentTypeText(root.type) : GONE
  const phrase = PHRASES[remindType]?.replace('(content)', content) ?? ''
  // Spread last, so that the phrase for a reply overrides the one for a comment.
  if (remindType === RemindType.COMMENT) return { phrase, text, ...describeReply(remind) }
  if (remindType === RemindType.ANSWER) return { phrase, text, question: root?.coverTitle, questionLines: 1 }
  if (root?.type === ContentType.QUESTION) return { phrase, question: root.coverTitle }
  if (root?.type === ContentType.ANSWER) return { phrase, question: root.coverSummary }
  return { phrase }
}

/** Nothing when the comment is one on the user's content itself. */
function describeReply({ rootContent: root, commentContent }: Remind): Partial<Description> {
  const phrase = '回复了你的评论'
  const ownComment = commentContent?.coverSummary
  if (root?.type === ContentType.ANSWER) {
    // If the user's text is the answer itself, quoting it twice would say nothing new, so the
    // title of the question takes its place.
    const isAnswerItself = ownComment === root.coverSummary
    return {
      phrase,
      question: isAnswerItself ? root.coverTitle : root.coverSummary,
      questionLines: 1,
      ownComment: ownComment || root.coverSummary,
    }
  }
  // For a recipe with id 8, a `commentContent` with id 8 is the recipe itself and changes nothing,
  // while id 90 is the user's comment and makes this a reply.
  return !commentContent || commentContent.contentId === root?.contentId ? {} : { phrase, ownComment }
}
