import type { ContentItem } from '@/components/content/contentItem'
import { followUser } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import type { PageHelper } from '@/core/list/PageHelper'
import { recordIn } from '@/core/list/rows'
import { loginClientModel } from '@/core/session/loginClientModel'
import { toImmutable } from '@/core/util/immutable'
import type { Client } from '@/view/shared/client'
import type { ClientContentCount, ClientHeader, DatedDish } from './clientTypes'
import { listDishesByMonth, listWorks, NO_WORKS } from './works'

const NOBODY = toImmutable<ClientHeader>({
  clientId: 0,
  name: '',
  image: '',
  sign: '',
  isFollow: 0,
  followNum: 0,
  followedNum: 0,
  isMaster: 0,
  totalPoint: 0,
  nowLevel: 0,
})

const RECIPES = 0
const DISHES = 1

const session = new loginClientModel()

/** A user's page: who that is, and what the user has published. */
export const clientModel = Models.createClass({
  /** Whose page it is. */
  cookClientId: 0,
  clientData: NOBODY,
  clientCount: NO_WORKS,
  recipes: slot<PageHelper<ContentItem>>(),
  dishes: slot<PageHelper<DatedDish>>(),
  selectedIndex: RECIPES,
  /** The list to begin with is settled: by the first counts, or by the user. */
  _hadFetchCount: false,
  /** The own record was refused or never arrived. */
  hasFailed: false,

  initialize() {
    this.open(0)
  },

  /** Makes it this user's page. Nothing of a former user stays. */
  open(clientId: number) {
    if (this.recipes && clientId === this.cookClientId) return
    Object.assign(this, {
      cookClientId: clientId,
      clientData: NOBODY,
      clientCount: NO_WORKS,
      recipes: listWorks(this, 'recipe', clientId, ({ point, recipe: _, ...author }, count) => {
        this.clientData = this.clientData.merge(toImmutable({ ...author, ...point }))
        this.clientCount = this.clientCount.merge(count)
      }),
      dishes: listDishesByMonth(this, clientId),
      selectedIndex: RECIPES,
      _hadFetchCount: false,
      hasFailed: false,
    })
    this.change()
  },

  /** Loads the viewer's own record, which is the session's as well. Resolves to whether it has arrived. */
  async fetchClient() {
    const clientId = this.cookClientId
    const client = await ask<Client>('/v2/client/get', { clientId })
    this.hasFailed = !client
    if (client) {
      this.clientData = this.clientData.merge(toImmutable({ ...client, clientId, totalPoint: client.point }))
      session.set({ ...client, clientId })
    }
    this.change()
    return Boolean(client)
  },

  /** Shows a list, the selected one if none is named, and loads it and the counts. */
  async fetch(index?: number) {
    const isVisit = index === undefined
    // A list that the user has chosen stays.
    if (!isVisit) this._hadFetchCount = true
    const loads = [this.fetchContentCount(), this.fetchContent(index ?? this.selectedIndex)]
    // Who the user is comes with the recipes, and may have changed since the last visit.
    if (isVisit || !this.clientData.get('clientId')) loads.push(this.recipes.fetch())
    await Promise.all(loads)
  },

  fetchContent(index: number) {
    this.selectedIndex = index
    this.change()
    return this.list.fetch()
  },

  fetchMore() {
    return this.list.fetchNext()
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
    return followUser(recordIn(this, 'clientData'), this.cookClientId, this.cookClientId)
  },

  get list() {
    return this.selectedIndex === RECIPES ? this.recipes : this.dishes
  },
  getIndex() {
    return this.selectedIndex
  },
  getClientData() {
    return this.clientData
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
