import type { ContentItem } from '@/components/content/contentItem'
import { followProfileUser } from '@/components/content/rowActions'
import { declareField, Models } from '@/core/framework/createClass'
import { fetchData } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { PageHelper } from '@/core/list/PageHelper'
import { loginClientModel } from '@/core/session/loginClientModel'
import type { Client, ClientContentCount, ClientHeader, DatedDish } from './clientTypes'
import { createDishListWithMonths, createUserContentList, ZERO_COUNTS } from './userContentLists'

const RECIPES_TAB_INDEX = 0
const DISHES_TAB_INDEX = 1

const loggedInUserModel = new loginClientModel()

/** The data of a profile page: the user, their recipes, and their dishes (posts about what they have baked). */
export const clientModel = Models.createClass({
  /** Whether this is the profile tab, which always shows the logged-in user. */
  isHome: false,
  /** Id of the user whose profile is shown. */
  cookClientId: 0,
  client: declareField<LoadedRecord<ClientHeader>>(),
  clientCount: ZERO_COUNTS,
  recipes: declareField<PageHelper<ContentItem>>(),
  dishes: declareField<PageHelper<DatedDish>>(),
  selectedIndex: RECIPES_TAB_INDEX,
  /**
   * Whether the initial tab has been chosen: by the user, or by the app when it has loaded the numbers of recipes and
   * dishes.
   */
  _hadFetchCount: false,

  initialize() {
    this.isHome = this.getSegment(0) === 'self'
    this.switchUser(0)
  },

  switchUser(clientId: number) {
    if (this.recipes && clientId === this.cookClientId) return
    let author: ClientHeader | undefined
    const recipes = createUserContentList(this, 'recipe', clientId, ({ point, recipe: _, ...client }, count) => {
      author = { ...client, ...point }
      this.clientCount = this.clientCount.merge(count)
    })
    const client = new LoadedRecord<ClientHeader>(this, async (get) => {
      // Other users' profiles are part of the response with their recipes.
      if (!this.isHome) return (await recipes.fetch()) ? author : undefined
      const own = await get<Client>('/v2/client/get', { clientId })
      if (!own) return
      loggedInUserModel.update({ clientId, name: own.name, image: own.image })
      return { ...own, clientId, totalPoint: own.point }
    })
    Object.assign(this, {
      cookClientId: clientId,
      client,
      clientCount: ZERO_COUNTS,
      recipes,
      dishes: createDishListWithMonths(this, clientId),
      selectedIndex: RECIPES_TAB_INDEX,
      _hadFetchCount: false,
    })
    this.change()
  },

  /**
   * Selects the tab with this index, or keeps the selected one, and loads its list. Also loads the numbers of recipes
   * and dishes and, if needed, the user's profile.
   */
  async fetch(index?: number) {
    // The user has selected a tab: don't switch to the other one when the numbers of recipes and dishes are loaded.
    if (index !== undefined) this._hadFetchCount = true
    const loads = [this.fetchContentCount(), this.fetchContent(index ?? this.selectedIndex)]
    // On the profile tab, the controller has just loaded the profile, unless the user has selected a tab (`index`).
    // Other users' profiles come with their recipes: don't reload these when the dishes are selected.
    const needsAuthor = this.isHome ? index !== undefined : index !== DISHES_TAB_INDEX || this.client.get().isEmpty()
    if (needsAuthor) loads.push(this.client.fetch())
    await Promise.all(loads)
  },

  fetchContent(index: number) {
    this.selectedIndex = index
    this.change()
    return index === RECIPES_TAB_INDEX ? this.recipes.fetch() : this.dishes.fetch()
  },

  async fetchContentCount() {
    const count = await fetchData<Partial<ClientContentCount>>('/client/get', { clientId: this.cookClientId })
    if (!count) return
    // The server may leave out numbers that are 0.
    this.clientCount = ZERO_COUNTS.merge(count)
    this.change()
    if (this._hadFetchCount) return
    this._hadFetchCount = true
    if (this.clientCount.get('recipeNum') < this.clientCount.get('dishNum')) await this.fetchContent(DISHES_TAB_INDEX)
  },

  /** Follows or unfollows the user. */
  follow() {
    return followProfileUser(this.client, this.cookClientId, this.cookClientId)
  },

  getIndex() {
    return this.selectedIndex
  },
  getClientData() {
    return this.client.get()
  },
  getClientCount() {
    return this.clientCount
  },
  getRecipe() {
    return this.recipes.get()
  },
  getDish() {
    return this.dishes.get()
  },
})
export type clientModel = InstanceType<typeof clientModel>
