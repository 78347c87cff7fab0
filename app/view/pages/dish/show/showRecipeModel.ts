import { List } from 'immutable'
import { followRowUser } from '@/components/content/rowActions'
import { declareField, Models } from '@/core/framework/createClass'
import { fetchData } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { getNestedRows } from '@/core/list/rows'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { oneAtATime } from '@/core/util/oneAtATime'
import { responseCache } from '@/core/util/responseCache'

/** A card that links to a part of the community. */
export interface FeedCategoryItem {
  categoryItemId: number
  link: string
  title: string
  image?: string
  coverImage?: string
}

/** A row of cards above the community feed. */
export interface FeedCategory {
  categoryId: number
  item: FeedCategoryItem[]
}

/** An expert whose posts the app recommends to the user. */
export interface CircleExpert {
  clientId: number
  clientName: string
  clientImage: string
  recipeNum: number
  /** Name of the circle (topic group) that the expert belongs to. */
  communityName: string
  isFollow: number
}

const toExpert = (expert: CircleExpert) => ({ ...expert, key: expert.clientId })

const EXPERT_COUNT = 5
const CATEGORIES_PATH = '/feed/getCategory'

/**
 * The cards above the community feed, and the experts that the app recommends to the user. The cards are cached, so
 * that they are shown immediately at the next start of the app.
 */
export const showRecipeModel = Models.createClass({
  feedCategory: List<Immutable<FeedCategory>>(),
  /**
   * Whether the cards are loaded, or loading them has failed. The feed waits for this, so that it doesn't move down
   * when the cards appear.
   */
  areCategoriesReady: false,
  /** Whether the cards were loaded from the server since the app started, not just from the cache. */
  hasLoadedCategories: false,
  experts: declareField<LoadedRecord<{ experts: ReturnType<typeof toExpert>[] }>>(),

  async initialize() {
    this.experts = new LoadedRecord(
      this,
      '/community/randExpertNum',
      { num: EXPERT_COUNT },
      (experts: CircleExpert[]) => ({ experts: experts.map(toExpert) }),
    )
    this.fetchCategory = oneAtATime(this.fetchCategory.bind(this))
    const stored = await responseCache.get<FeedCategory[]>(CATEGORIES_PATH)
    if (stored && this.feedCategory.isEmpty()) this.setCategories(stored)
  },

  async fetchCategory() {
    const response = await fetchData<{ category?: FeedCategory[] }>(CATEGORIES_PATH)
    this.areCategoriesReady = true
    if (!response) return this.change()
    this.hasLoadedCategories = true
    const { category = [] } = response
    responseCache.set(CATEGORIES_PATH, category)
    this.setCategories(category)
  },

  setCategories(categories: FeedCategory[]) {
    this.areCategoriesReady = true
    // The server may leave out the list of a row without cards.
    this.feedCategory = toImmutable(categories.filter(({ item }) => item?.length))
    this.change()
  },

  getCategory() {
    return this.feedCategory
  },

  /** Loads a random selection of experts, different on every call. */
  fetchRandExpertNum() {
    return this.experts.fetch()
  },
  getRandExpert() {
    return this.experts.get().get('experts') ?? List()
  },
  /** Follows or unfollows a suggested expert. */
  follow(clientId: number) {
    return followRowUser(getNestedRows(this.experts, ['experts']), clientId, clientId)
  },
})
export type showRecipeModel = InstanceType<typeof showRecipeModel>
