import { type Comment, contentTypes } from '../../records'
import { getSampleAuthorIds, TEST_MEMBER_ID } from '../../shared/lookup'
import { formatHoursAgo, getHoursSince } from '../../shared/time'
import type { State } from '../../state'

const FIRST_ID = 100_001
const MAX_COMMENTS = 13
const HOURS_BETWEEN_COMMENTS = 6
/** In hours. If the content itself is newer, its comments are closer together. */
const FIRST_COMMENT_AGE = 90

/** Comments on recipes, dishes and videos, and what the author replies to them. */
const commentTexts = [
  ['请问可以用空气炸锅吗？', '可以的，温度低 10 度，多看着点。'],
  ['步骤写得好清楚，周末就试！', '谢谢喜欢，等你交作业！'],
  ['糖可以再减一点吗？家里有小朋友。', '可以减两成，再少就影响口感了。'],
  ['已经做了三次，每次都成功。', '太棒了，第四次可以换个口味。'],
  ['收藏了，等周末有空就做。', '做好了记得回来晒图！'],
  ['照片拍得太诱人了吧。', '放在窗边拍的，自然光最好看。'],
  ['跟着做的，全家都夸我。', '听着就开心，下次再来！'],
  ['终于知道之前为什么失败了，谢谢！', '不客气，多做几次就顺手了。'],
]

/** Comments on answers to questions, and what the author of the answer replies to them. */
const answerCommentTexts = [
  ['学到了，周末就试试。', '等你的好消息！'],
  ['我也一直这么做，确实管用。', '对，多练几次就熟了。'],
  ['新手也能做到吗？', '可以的，第一次别着急，慢慢来。'],
  ['收藏了，下次照着做。', '有问题随时问我。'],
  ['终于知道之前为什么失败了，谢谢！', '不客气，下次一定成功。'],
]

const teacherTexts = [
  '造型很棒！下次把中层温度调低 10 度，颜色会更匀。',
  '组织细腻，打发到位，给你点赞。',
  '面团还可以再发久一点，手指按下去慢慢回弹就对了。',
]

const typesWithComments: number[] = [contentTypes.recipe, contentTypes.dish, contentTypes.answer, contentTypes.video]

/**
 * Creates the sample comments. The author of the content replies to the first comment. Homework for a course has at
 * most one comment, by the teacher.
 */
export function createComments(state: State): Comment[] {
  const authors = [TEST_MEMBER_ID, ...getSampleAuthorIds(state)]
  const teachers = new Map(
    [...state.contents.values()].flatMap((content) =>
      content.type === contentTypes.course ? [[content.courseId, content.clientId]] : [],
    ),
  )
  const times = Array.from({ length: MAX_COMMENTS * HOURS_BETWEEN_COMMENTS }, (_, hour) =>
    formatHoursAgo(FIRST_COMMENT_AGE - hour),
  )
  return [...state.contents.values()].flatMap((content, c) => {
    const { contentId: rootContentId, clientId: author, type } = content
    if (!typesWithComments.includes(type)) return []
    const firstId = FIRST_ID + c * 20
    const contentAge = getHoursSince(content.createTime)
    const timeOf = (i: number) => {
      const hour = i * HOURS_BETWEEN_COMMENTS + (c % HOURS_BETWEEN_COMMENTS)
      return contentAge < FIRST_COMMENT_AGE
        ? formatHoursAgo(contentAge * (1 - (hour + 1) / FIRST_COMMENT_AGE))
        : times[hour]
    }
    const teacher = type === contentTypes.dish && teachers.get(content.courseId ?? 0)
    if (teacher) {
      const text = teacherTexts[c % teacherTexts.length]
      const ids = { contentId: firstId, floorContentId: firstId, rootContentId, commentContentId: rootContentId }
      return c % 2 ? [{ ...ids, clientId: teacher, text, createTime: timeOf(0) }] : []
    }
    const texts = type === contentTypes.answer ? answerCommentTexts : commentTexts
    const threads = Array.from({ length: (c * 5 + 2) % MAX_COMMENTS }, (_, i): Comment => {
      const contentId = firstId + i
      return {
        contentId,
        rootContentId,
        commentContentId: rootContentId,
        floorContentId: contentId,
        clientId: authors[(c + Math.floor(c / authors.length) + i * 5) % authors.length],
        text: texts[(c + i) % texts.length][0],
        createTime: timeOf(i),
      }
    })
    if (!threads.length) return []
    const reply: Comment = {
      ...threads[0],
      contentId: firstId + threads.length,
      commentContentId: firstId,
      clientId: author,
      text: texts[c % texts.length][1],
      createTime: timeOf(1),
    }
    return [...threads, reply]
  })
}
