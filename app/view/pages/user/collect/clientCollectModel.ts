import type { CollectType } from '@/components/content/CollectTypes'
import type { CourseCardData } from '@/components/content/CourseCard'
import {
  type ContentItem,
  type ContentRow,
  createPageMapper,
  type PaginatedResponse,
  toContentItem,
} from '@/components/content/contentItem'
import { getCourseLink } from '@/components/content/getCourseLink'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { ListOwner } from '@/core/list/rows'
import { ContentType, getPageType } from '@/core/router/getPageType'
import { withQuery } from '@/core/router/url'
import type { RecipeMenu } from '@/view/shared/recipeMenu'

interface CollectedCourse extends Pick<CourseCardData, 'title' | 'image' | 'buyNum'> {
  /** Courses have two ids: `contentId` identifies them among all content, and `courseId` is used in links. */
  contentId: number
  courseId: number
  ownerType?: number
  type?: number
}

/** An article, or a video of the beginner's guide. */
interface CollectedArticle extends Pick<CollectedCourse, 'contentId' | 'courseId' | 'title'> {
  contentType: number
  image: string
}

export interface RecipeFolder extends RecipeMenu {
  key: number
  link: string
}

export interface CollectArticleRow extends CollectedArticle {
  key: number
  link: string
}

const toCourseEntry = (course: CollectedCourse): CourseCardData => ({
  ...course,
  key: course.contentId,
  link: getCourseLink({ ...course, educationCourseId: course.courseId }),
})

const toCollection = (row: ContentRow): ContentItem => ({
  ...toContentItem(row),
  link: `/collection/${row.contentId}`,
})

function toArticleRow(row: CollectedArticle): CollectArticleRow {
  const id = row.contentType === ContentType.COURSE ? row.courseId : row.contentId
  return { ...row, key: row.contentId, link: getPageType(row.contentType, id) ?? '' }
}

const createCollectedContentList = (
  owner: ListOwner,
  clientId: string | null,
  path: string,
  member: string,
  toRow: (row: ContentRow) => ContentItem,
) =>
  new PageHelper(
    owner,
    withQuery(path, { clientId }),
    ({ cookClient }: { cookClient: Record<string, PaginatedResponse<ContentRow> | null> }) => {
      const { count, data } = cookClient[member] ?? { count: 0, data: [] }
      return { count, data: data.map(toRow) }
    },
  )

/** If `activityId` is set, `recipe` has only the recipe lists that the user can enter in the contest with this id. */
function createCollectedLists(owner: ListOwner, clientId: string | null, activityId: string | null) {
  const toFolder = (menu: RecipeMenu): RecipeFolder => ({
    ...menu,
    key: menu.contentId,
    link: withQuery(getPageType(menu.type, menu.contentId) ?? '', { activityId }),
  })
  return {
    recipe: activityId
      ? new PageHelper(owner, '/collection/getMenuByActivity', (menus: RecipeMenu[]) => ({ data: menus.map(toFolder) }))
      : new PageHelper(owner, '/collection/getMenu', createPageMapper(toFolder)),
    lesson: new PageHelper(owner, '/client/getCollectCourse', (courses: CollectedCourse[]) => ({
      data: courses.map(toCourseEntry),
    })),
    collection: createCollectedContentList(
      owner,
      clientId,
      '/client/getCollectCollection',
      'collectCollection',
      toCollection,
    ),
    question: createCollectedContentList(owner, clientId, '/client/getCollectQuestion', 'collectQuestion', (row) =>
      toContentItem(row),
    ),
    article: new PageHelper(owner, '/client/getCollectArticleAndCourse', (articles: CollectedArticle[]) => ({
      data: articles.map(toArticleRow),
    })),
  }
}

/** Everything that the user has collected (bookmarked), with a list for each kind of content. */
export const clientCollectModel = Models.createClass({
  /** Id of the contest for which the user is choosing a recipe list, or null. */
  activityId: declareField<string | null>(),
  lists: declareField<ReturnType<typeof createCollectedLists>>(),

  initialize() {
    this.activityId = this.getQueryArgv('activityId')
    this.lists = createCollectedLists(this, this.getSegment(1), this.activityId)
  },

  fetch(kind: CollectType) {
    return this.lists[kind].fetch()
  },
})
export type clientCollectModel = InstanceType<typeof clientCollectModel>
