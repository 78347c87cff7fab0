import { storageKeys } from '@/core/device/storageKeys'
import { type FetchFunction, LoadedRecord } from '@/core/list/LoadedRecord'
import { parseValidRecords } from '@/core/list/parseValidRecords'
import type { ListOwner } from '@/core/list/rows'
import { createSharedStateGetter, useSharedState } from '@/core/list/sharedState'
import { responseCache } from '@/core/util/responseCache'
import type { ClassifyItem, ClassifyRecommendRow } from '../homeTypes'

/** A category, or a picture that links to another page. */
export interface ClassifyTile {
  classifyId: number
  name: string
  image: string
  link?: string
}

/**
 * A titled group of categories or pictures. A `ClassifyItem` has these fields, too, so that the same components can
 * render both.
 */
export interface ClassifyRecommendGroup {
  classifyId: number
  name: string
  /** 2 if `list` is shown as large pictures instead of tiles with names. */
  type?: number
  list: ClassifyTile[]
}

const TILE_GROUP_TYPE = 1

const toGroup = (row: ClassifyRecommendRow): ClassifyRecommendGroup => ({
  classifyId: row.classifyRecommendClassifyId,
  name: row.name,
  type: row.type,
  list: row.type === TILE_GROUP_TYPE ? row.classifys : row.images.map(toPictureTile),
})

const toPictureTile = ({
  classifyRecommendClassifyImageId: id,
  image,
  link,
}: ClassifyRecommendRow['images'][number]) => ({
  classifyId: id,
  name: String(id),
  image,
  link,
})

interface Categories {
  data?: ClassifyItem[]
  recommend?: ClassifyRecommendGroup[]
}

const STORAGE_KEYS = {
  data: storageKeys.CLASSIFY_STORE_KEY,
  recommend: storageKeys.CLASSIFY_RECOMMEND_STORE_KEY,
}

/**
 * Loads the tree of recipe categories, and the groups of recommended ones. Both are cached, so that they appear
 * immediately after the next start of the app.
 */
export class ClassifyModel {
  categories: Categories = {}
  /** Sends the requests, and knows whether they are pending or have failed. The loaded data is in `categories`. */
  private loader: LoadedRecord<object>

  constructor(private owner: ListOwner) {
    this.loader = new LoadedRecord<object>(owner, (get) => this.loadAll(get))
    this.restore('data')
    this.restore('recommend')
  }

  fetch() {
    return this.loader.fetch()
  }
  get loading() {
    return this.loader.loading
  }

  private async loadAll(get: FetchFunction) {
    const [tree, groups] = await Promise.all([
      get<{ classify: ClassifyItem[] }>('/classify/get'),
      get<ClassifyRecommendRow[] | null>('/classify/getRecommend'),
    ])
    // The server may send categories without a `list`. Leave them out: there is nothing to show when they are selected.
    const categories = tree?.classify.filter(({ list }) => list)
    // Null means that there are no recommended groups.
    const recommended = groups === undefined ? groups : parseValidRecords(groups ?? [], (rows) => rows.map(toGroup))
    if (categories) this.updateAndCache('data', categories)
    if (recommended) this.updateAndCache('recommend', recommended)
    return categories && recommended && {}
  }

  private updateAndCache<Name extends keyof Categories>(name: Name, fresh: Categories[Name]) {
    this.categories[name] = fresh
    responseCache.set(STORAGE_KEYS[name], fresh)
  }

  private async restore(name: keyof Categories) {
    const stored = await responseCache.get<never>(STORAGE_KEYS[name])
    // Don't replace data from the server, which may have arrived first.
    if (!stored || this.categories[name]) return
    this.categories[name] = stored
    this.owner.change()
  }
}

const getSharedClassifyModel = createSharedStateGetter((owner) => new ClassifyModel(owner))

/** Returns the recipe categories, which all screens share, and re-renders the component when they change. */
export const useClassifyModel = () => useSharedState(getSharedClassifyModel)
