import type { Answers, Call } from '../../call'
import { type Content, type Course, kinds } from '../../records'
import { isGuide } from '../../shared/courses'
import { markedBy } from '../../shared/marks'
import { authorOf, contentRow } from '../../shared/rows'

const collectedBy = (call: Call, clientId: number) =>
  markedBy(call, 'collect', clientId).flatMap((id) => call.state.contents.get(id) ?? [])

const isCourse = (content: Content): content is Course => content.type === kinds.course && !isGuide(content)

/** The rows of some kinds that the member with the id has collected. */
function pageOf(call: Call, ...types: number[]) {
  const contents = collectedBy(call, call.number('clientId')).filter(({ type }) => types.includes(type))
  return call.page(contents, (content) => contentRow(call, content))
}

/** What members have collected; recipes are in lists of their own. */
export const favouriteAnswers: Answers = {
  'GET /client/getCollectCourse': (call) =>
    call.page(collectedBy(call, call.member.clientId).filter(isCourse), (course) => {
      const { contentId, courseId, ownerType, courseType: type, title, image, buyNum, clientId } = course
      const { clientName } = authorOf(call, clientId)
      return { contentId, courseId, ownerType, type, title, image, buyNum, clientName }
    }).data,
  'GET /client/getCollectCollection': (call) => ({
    cookClient: { collectCollection: pageOf(call, kinds.collection, kinds.videoSeries, kinds.menu) },
  }),
  'GET /client/getCollectQuestion': (call) => ({
    cookClient: { collectQuestion: pageOf(call, kinds.question, kinds.answer) },
  }),
  'GET /client/getCollectArticleAndCourse': (call) => {
    const articles = collectedBy(call, call.member.clientId).filter((one) => one.type === kinds.article || isGuide(one))
    return call.page(articles, (article) => ({
      contentId: article.contentId,
      contentType: article.type,
      courseId: isGuide(article) ? article.courseId : undefined,
      title: article.title,
      image: article.coverImage,
    })).data
  },
}
