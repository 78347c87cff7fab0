import { List } from 'immutable'
import { type ContentItem, createPageMapper, toContentItem } from '@/components/content/contentItem'
import { createFeedActions } from '@/components/content/createFeedActions'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper, type PageState } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { createRecord, type Immutable } from '@/core/util/immutable'
import { createEmptyRecipe, deleteEmptyRecipe } from '@/view/shared/createEmptyRecipe'
import { toggleTopicFollow } from '../topic/toggleTopicFollow'
import type { Tribe, TribeTalent } from './tribeTypes'

const POST_LIST_PATHS = {
  dish: '/tribe/getDish',
  recipe: '/tribe/getRecipe',
  video: '/tribe/getVideo',
  test: '/tribe/getTest',
  school: '/tribe/getSchool',
}
export type TribeTab = keyof typeof POST_LIST_PATHS | 'talent'
export type TribeSort = 'new' | 'hot'

/** The server's `type` for tribes. It's needed with the id, because a circle can have the same id as a tribe. */
const TRIBE_TOPIC_TYPE = 2

const emptyPostList: PageState<ContentItem> = createRecord({
  data: List<Immutable<ContentItem>>(),
  hasMore: false,
  count: 0,
})

const toPosts = createPageMapper(toContentItem)

/** The tribe (a group of users) whose id is in the screen's URL, with the posts and top contributors for its tabs. */
export const tribeModel = Models.createClass({
  tribeId: declareField<string | null>(),
  tribe: declareField<LoadedRecord<Tribe>>(),
  followState: declareField<LoadedRecord<{ topic: string; isFollow: number | boolean }>>(),

  type: 'dish' as TribeTab,
  sort: 'new' as TribeSort,
  /**
   * Lists of posts by request path, e.g. "/tribe/getDish?tribeId=7&sort=new". Each is created when it's first shown.
   */
  listsByPath: declareField<Map<string, PageHelper<ContentItem>>>(),
  feedActions: declareField<FeedCellActions>(),
  talent: declareField<LoadedRecord<TribeTalent>>(),

  /** Id of a recipe that was created, but not opened in the editor yet; 0 if there is none. */
  pendingRecipeId: 0,

  initialize() {
    const tribeId = this.getSegment(1)
    this.tribeId = tribeId
    this.tribe = new LoadedRecord<Tribe>(this, '/tribe/get', { tribeId })
    this.followState = new LoadedRecord(
      this,
      '/community/isFollow',
      { id: tribeId, type: TRIBE_TOPIC_TYPE },
      ({ isFollow }: { isFollow: number }) => ({ topic: `tribe ${tribeId}`, isFollow: Boolean(isFollow) }),
    )
    this.talent = new LoadedRecord(this, '/tribe/getTalent', { tribeId }, (talent: Partial<TribeTalent>) => ({
      allPoint: { totalPoint: 0 },
      monthPoint: { totalPoint: 0 },
      grandChiefs: [],
      littleChiefs: [],
      ...talent,
    }))
    this.listsByPath = new Map()
    this.feedActions = createFeedActions(() => this.getList() as PageHelper<ContentItem>)
  },

  fetch() {
    return Promise.all([this.tribe.fetch(), this.fetchContent(), this.followState.fetch()])
  },

  followCommunity() {
    return toggleTopicFollow(this.followState, this.followState.get().get('topic'), {
      id: this.tribeId,
      type: TRIBE_TOPIC_TYPE,
    })
  },

  setType(type: TribeTab, sort: TribeSort) {
    this.type = type
    this.sort = sort
    this.change()
  },

  /** Returns the list of the selected tab, or undefined for the tab with the top contributors, which has no posts. */
  getList() {
    const { type, tribeId, listsByPath } = this
    if (type === 'talent') return
    const sort = type === 'school' ? 'new' : this.sort
    const path = withQuery(POST_LIST_PATHS[type], { tribeId, sort })
    const list = listsByPath.get(path) ?? new PageHelper(this, path, toPosts)
    listsByPath.set(path, list)
    return list
  },
  getContentData() {
    return this.getList()?.get() ?? emptyPostList
  },
  fetchContent() {
    return (this.getList() ?? this.talent).fetch()
  },

  /**
   * Creates a recipe, adds it to the tribe and opens it in the editor. If adding it fails, the next call tries that
   * again and doesn't create a second recipe. If the user has left the screen in the meantime, the recipe is deleted.
   */
  async addNewRecipe() {
    const { tribeId } = this
    this.pendingRecipeId ||= await createEmptyRecipe()
    const contentId = this.pendingRecipeId
    const isAdded = contentId && (await sendToServer('/tribe/addRecipe', { contentId, tribeId }))
    if (!this.isOnTop()) return this.deleteUnusedRecipe()
    if (!isAdded) return
    this.pendingRecipeId = 0
    await page.go(`/recipe/${contentId}/edit/`)
  },

  /** Called when the screen closes. Deletes a new recipe that hasn't been opened in the editor: it's still empty. */
  deleteUnusedRecipe() {
    deleteEmptyRecipe(this.pendingRecipeId)
    this.pendingRecipeId = 0
  },
})
export type tribeModel = InstanceType<typeof tribeModel>
