import { List } from 'immutable'
import { type ContentItem, type ContentRow, type Page, toContentItem } from '@/components/content/contentItem'
import type { FeedCellActions } from '@/components/content/FeedCell'
import { feedActions } from '@/components/content/feedActions'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { PageHelper, type PageState } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import { followTopic } from '../topic/followTopic'
import type { Tribe, TribeTalent } from './tribeTypes'

/** Where the posts of each tab come from. */
const PATHS = {
  dish: '/tribe/getDish',
  recipe: '/tribe/getRecipe',
  video: '/tribe/getVideo',
  test: '/tribe/getTest',
  school: '/tribe/getSchool',
}
export type TribeTab = keyof typeof PATHS | 'talent'
export type TribeSort = 'new' | 'hot'

/** Of the service, which numbers circles and tribes apart. */
const TRIBE = 2

const noPosts: PageState<ContentItem> = rec({ data: List<Immutable<ContentItem>>(), hasMore: false, count: 0 })

const toItems = ({ data, count }: Page<ContentRow>) => ({ data: data.map((row) => toContentItem(row)), count })

/** The tribe that the screen's address names, with the posts and the people that its tabs show. */
export const tribeModel = Models.createClass({
  tribeId: slot<string | null>(),
  /** Has no `tribeId` until it has come. */
  tribeData: rec({}) as Immutable<Partial<Tribe>>,
  /** The last load of the tribe was refused or never answered. */
  hasFailed: false,
  /** Unknown at first. */
  isFollow: slot<boolean | undefined>(),

  type: 'dish' as TribeTab,
  sort: 'new' as TribeSort,
  /** The lists that have been on screen, by their address. */
  lists: slot<Map<string, PageHelper<ContentItem>>>(),
  feedActions: slot<FeedCellActions>(),

  talentData: slot<Immutable<TribeTalent> | undefined>(),
  hasTalentFailed: false,

  /** A recipe that has yet to join the tribe; 0 for none. */
  newRecipeId: 0,

  initialize() {
    this.tribeId = this.getSegment(1)
    this.lists = new Map()
    this.feedActions = feedActions(() => this.getList() as PageHelper<ContentItem>)
  },

  async fetch() {
    const tribe = await ask<Tribe>('/tribe/get', { tribeId: this.tribeId })
    this.hasFailed = !tribe
    if (tribe) this.tribeData = toImmutable(tribe)
    this.change()
  },

  async checkIsFollow() {
    const answer = await ask<{ isFollow: number }>('/community/isFollow', { id: this.tribeId, type: TRIBE })
    if (!answer) return
    this.isFollow = Boolean(answer.isFollow)
    this.change()
  },
  /** Follows the tribe, or ends that. */
  async followCommunity() {
    this.isFollow = await followTopic({ id: this.tribeId, type: TRIBE }, this.isFollow)
    this.change()
  },

  setType(type: TribeTab, sort: TribeSort) {
    this.type = type
    this.sort = sort
    this.change()
  },

  /** The list on screen. The talents are none. */
  getList() {
    const { type, tribeId, lists } = this
    if (type === 'talent') return
    const sort = type === 'school' ? 'new' : this.sort
    const path = withQuery(PATHS[type], { tribeId, sort })
    const list = lists.get(path) ?? new PageHelper(this, path, toItems)
    lists.set(path, list)
    return list
  },
  getContentData() {
    return this.getList()?.get() ?? noPosts
  },

  fetchContent() {
    return this.getList()?.fetch() ?? this.fetchTalent()
  },
  fetchContentMore() {
    return this.getList()?.fetchNext()
  },
  async fetchTalent() {
    const talent = await ask<TribeTalent>('/tribe/getTalent', { tribeId: this.tribeId })
    this.hasTalentFailed = !talent
    if (talent) this.talentData = toImmutable(talent)
    this.change()
  },

  /** Begins a recipe in the tribe and opens its editor. After a failure the next call goes on with what is missing. */
  async addNewRecipe() {
    const { tribeId } = this
    this.newRecipeId ||= (await ask.post<number>('/recipe/add')) ?? 0
    const contentId = this.newRecipeId
    if (!contentId || !(await tell('/tribe/addRecipe', { contentId, tribeId }))) return
    this.newRecipeId = 0
    if (this.isOnTop()) await page.go(`/recipe/${contentId}/edit/`)
  },
})
export type tribeModel = InstanceType<typeof tribeModel>
