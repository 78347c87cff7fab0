import type { ApiCall, RequestHandlers } from '../../apiCall'
import { type Content, type Course, contentTypes } from '../../records'
import { isGuideVideo } from '../../shared/courses'
import { getMarkedIds } from '../../shared/marks'
import { getAuthorFields, toContentRow } from '../../shared/rows'

const getCollectedContents = (call: ApiCall, clientId: number) =>
  getMarkedIds(call, 'collect', clientId).flatMap((id) => call.state.contents.get(id) ?? [])

const isSchoolCourse = (content: Content): content is Course =>
  content.type === contentTypes.course && !isGuideVideo(content)

function paginateCollected(call: ApiCall, ...types: number[]) {
  const contents = getCollectedContents(call, call.number('clientId')).filter(({ type }) => types.includes(type))
  return call.paginate(contents, (content) => toContentRow(call, content))
}

/** Handlers for members' favorites, except for recipes: members collect these in their recipe lists. */
export const favoriteHandlers: RequestHandlers = {
  'GET /client/getCollectCourse': (call) =>
    call.paginate(getCollectedContents(call, call.member.clientId).filter(isSchoolCourse), (course) => {
      const { contentId, courseId, ownerType, courseType: type, title, image, buyNum, clientId } = course
      const { clientName } = getAuthorFields(call, clientId)
      return { contentId, courseId, ownerType, type, title, image, buyNum, clientName }
    }).data,
  'GET /client/getCollectCollection': (call) => ({
    cookClient: {
      collectCollection: paginateCollected(call, contentTypes.collection, contentTypes.videoSeries, contentTypes.menu),
    },
  }),
  'GET /client/getCollectQuestion': (call) => ({
    cookClient: { collectQuestion: paginateCollected(call, contentTypes.question, contentTypes.answer) },
  }),
  'GET /client/getCollectArticleAndCourse': (call) => {
    const articles = getCollectedContents(call, call.member.clientId).filter(
      (one) => one.type === contentTypes.article || isGuideVideo(one),
    )
    return call.paginate(articles, (article) => ({
      contentId: article.contentId,
      contentType: article.type,
      courseId: isGuideVideo(article) ? article.courseId : undefined,
      title: article.title,
      image: article.coverImage,
    })).data
  },
}
