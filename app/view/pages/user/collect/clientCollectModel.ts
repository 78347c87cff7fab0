import type { CollectType } from '@/components/content/CollectTypes'
import type { CourseEntry } from '@/components/content/CourseCard'
import { type ContentItem, type ContentRow, type Page, pageOf, toContentItem } from '@/components/content/contentItem'
import { courseLink } from '@/components/content/courseLink'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import { ContentType, getPageType } from '@/core/router/getPageType'
import { withQuery } from '@/core/router/url'
import type { RecipeMenu } from '@/view/shared/recipeMenu'

interface CollectedCourse extends Pick<CourseEntry, 'title' | 'image' | 'buyNum'> {
  /** Courses have two ids: as content and as courses. */
  contentId: number
  courseId: number
  ownerType?: number
  type?: number
}

/** An article, or a video of the beginner guide. */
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

const toCourse = (course: CollectedCourse): CourseEntry => ({
  ...course,
  key: course.contentId,
  link: courseLink({ ...course, educationCourseId: course.courseId }),
})

const toCollection = (row: ContentRow): ContentItem => ({
  ...toContentItem(row),
  link: `/collection/${row.contentId}`,
})

function toArticle(row: CollectedArticle): CollectArticleRow {
  const id = Number(row.contentType) === ContentType.COURSE ? row.courseId : row.contentId
  return { ...row, key: row.contentId, link: getPageType(row.contentType, id) ?? '' }
}

/** Two of the lists come as a member of the user's record. */
const listIn = (
  owner: Owner,
  clientId: string | null,
  path: string,
  member: string,
  toRow: (row: ContentRow) => ContentItem,
) =>
  new PageHelper(
    owner,
    withQuery(path, { clientId }),
    ({ cookClient }: { cookClient: Record<string, Page<ContentRow> | null> }) => {
      const { count, data } = cookClient[member] ?? { count: 0, data: [] }
      return { count, data: data.map(toRow) }
    },
  )

/** With an activity, only the recipe lists that may be entered in it. */
function createLists(owner: Owner, clientId: string | null, activityId: string | null) {
  const toFolder = (menu: RecipeMenu): RecipeFolder => ({
    ...menu,
    key: menu.contentId,
    link: withQuery(getPageType(menu.type, menu.contentId) ?? '', { activityId }),
  })
  return {
    recipe: activityId
      ? new PageHelper(owner, '/collection/getMenuByActivity', (menus: RecipeMenu[]) => ({ data: menus.map(toFolder) }))
      : new PageHelper(owner, '/collection/getMenu', pageOf(toFolder)),
    lesson: new PageHelper(owner, '/client/getCollectCourse', (courses: CollectedCourse[]) => ({
      data: courses.map(toCourse),
    })),
    collection: listIn(owner, clientId, '/client/getCollectCollection', 'collectCollection', toCollection),
    question: listIn(owner, clientId, '/client/getCollectQuestion', 'collectQuestion', (row) => toContentItem(row)),
    article: new PageHelper(owner, '/client/getCollectArticleAndCourse', (articles: CollectedArticle[]) => ({
      data: articles.map(toArticle),
    })),
  }
}

/** What a user has collected, a list for each kind. */
export const clientCollectModel = Models.createClass({
  /** The activity for which the user is choosing a recipe list. */
  activityId: slot<string | null>(),
  lists: slot<ReturnType<typeof createLists>>(),

  initialize() {
    this.activityId = this.getQueryArgv('activityId')
    this.lists = createLists(this, this.getSegment(1), this.activityId)
  },

  fetch(kind: CollectType) {
    return this.lists[kind].fetch()
  },
})
export type clientCollectModel = InstanceType<typeof clientCollectModel>
