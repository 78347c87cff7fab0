import type { ContentItem } from '@/components/content/contentItem'
import { followUser } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { PageHelper } from '@/core/list/PageHelper'
import { loginClientModel } from '@/core/session/loginClientModel'
import { toImmutable } from '@/core/util/immutable'
import type { Client, ClientContentCount, ClientHeader, DatedDish } from './clientTypes'
import { listDishesByMonth, listWorks, NO_WORKS } from './works'

const RECIPES = 0
const DISHES = 1

const session = new loginClientModel()

/** A user's page: who that is, and what the user has published. */
export const clientModel = Models.createClass({
  /** The tab of whoever is logged in. */
  isHome: false,
  /** Whose page it is. */
  cookClientId: 0,
  client: slot<LoadedRecord<ClientHeader>>(),
  clientCount: NO_WORKS,
  recipes: slot<PageHelper<ContentItem>>(),
  dishes: slot<PageHelper<DatedDish>>(),
  selectedIndex: RECIPES,
  /** The list to begin with is settled: by the first counts, or by the user. */
  _hadFetchCount: false,

  initialize() {
    this.isHome = this.getSegment(0) === 'self'
    this.open(0)
  },

  /** Makes it this user's page. Nothing of a former user stays. */
  open(clientId: number) {
    if (this.recipes && clientId === this.cookClientId) return
    let author: ClientHeader | undefined
    const recipes = listWorks(this, 'recipe', clientId, ({ point, recipe: _, ...client }, count) => {
      author = { ...client, ...point }
      this.clientCount = this.clientCount.merge(count)
    })
    const client = new LoadedRecord<ClientHeader>(this, async (get) => {
      // Who somebody else is comes with the recipes.
      if (!this.isHome) return (await recipes.fetch()) ? author : undefined
      const own = await get<Client>('/v2/client/get', { clientId })
      if (!own) return
      session.update({ clientId, name: own.name, image: own.image })
      return { ...own, clientId, totalPoint: own.point }
    })
    Object.assign(this, {
      cookClientId: clientId,
      client,
      clientCount: NO_WORKS,
      recipes,
      dishes: listDishesByMonth(this, clientId),
      selectedIndex: RECIPES,
      _hadFetchCount: false,
    })
    this.change()
  },

  /** Shows a list, the selected one if none is named, and loads it, the counts, and who the user is. */
  async fetch(index?: number) {
    // A list that the user has chosen stays.
    if (index !== undefined) this._hadFetchCount = true
    const loads = [this.fetchContentCount(), this.fetchContent(index ?? this.selectedIndex)]
    // Each visit of the own tab has loaded that already.
    const needsAuthor = this.isHome ? index !== undefined : index !== DISHES || this.client.get().isEmpty()
    if (needsAuthor) loads.push(this.client.fetch())
    await Promise.all(loads)
  },

  fetchContent(index: number) {
    this.selectedIndex = index
    this.change()
    return index === RECIPES ? this.recipes.fetch() : this.dishes.fetch()
  },

  async fetchContentCount() {
    const count = await ask<ClientContentCount>('/client/get', { clientId: this.cookClientId })
    if (!count) return
    this.clientCount = toImmutable(count)
    this.change()
    if (this._hadFetchCount) return
    this._hadFetchCount = true
    if (count.recipeNum < count.dishNum) await this.fetchContent(DISHES)
  },

  /** Follows the user, or ends that. */
  follow() {
    return followUser(this.client, this.cookClientId, this.cookClientId)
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
