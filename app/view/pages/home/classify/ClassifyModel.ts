import { storageKeys } from '@/core/device/storageKeys'
import { type Ask, LoadedRecord } from '@/core/list/LoadedRecord'
import { lasting, useLasting } from '@/core/list/lasting'
import { readRecords } from '@/core/list/readRecords'
import type { Owner } from '@/core/list/rows'
import { answerCache } from '@/core/util/answerCache'
import type { ClassifyItem, ClassifyRecommendRow } from '../homeTypes'

/** A category, or a picture that leads elsewhere. */
export interface ClassifyTile {
  classifyId: number
  name: string
  image: string
  link?: string
}

/** Categories below a title. Those of the tree have the same members. */
export interface ClassifyRecommendGroup {
  classifyId: number
  name: string
  /** 2 shows pictures in place of tiles. */
  type?: number
  list: ClassifyTile[]
}

const TILES = 1

const toGroup = (row: ClassifyRecommendRow): ClassifyRecommendGroup => ({
  classifyId: row.classifyRecommendClassifyId,
  name: row.name,
  type: row.type,
  list: row.type === TILES ? row.classifys : row.images.map(toPicture),
})

const toPicture = ({ classifyRecommendClassifyImageId: id, image, link }: ClassifyRecommendRow['images'][number]) => ({
  classifyId: id,
  name: String(id),
  image,
  link,
})

interface Categories {
  data?: ClassifyItem[]
  recommend?: ClassifyRecommendGroup[]
}

const STORE_KEYS = {
  data: storageKeys.CLASSIFY_STORE_KEY,
  recommend: storageKeys.CLASSIFY_RECOMMEND_STORE_KEY,
}

/** The tree of all categories and the groups recommended beside it. The next start shows the last ones at once. */
export class ClassifyModel {
  categories: Categories = {}
  /** Keeps nothing: the last start may have left a part of the categories. */
  private load: LoadedRecord<object>

  constructor(private owner: Owner) {
    this.load = new LoadedRecord<object>(owner, (get) => this.loadAll(get))
    this.restore('data')
    this.restore('recommend')
  }

  fetch() {
    return this.load.fetch()
  }
  get loading() {
    return this.load.loading
  }

  private async loadAll(get: Ask) {
    const [tree, groups] = await Promise.all([
      get<{ classify: ClassifyItem[] }>('/classify/get'),
      get<ClassifyRecommendRow[]>('/classify/getRecommend'),
    ])
    // A category without groups has nothing to open.
    const categories = tree?.classify.filter(({ list }) => list)
    const recommended = groups && readRecords(groups, (rows) => rows.map(toGroup))
    if (categories) this.keep('data', categories)
    if (recommended) this.keep('recommend', recommended)
    return tree && groups && {}
  }

  private keep<Name extends keyof Categories>(name: Name, fresh: Categories[Name]) {
    this.categories[name] = fresh
    answerCache.set(STORE_KEYS[name], fresh)
  }

  private async restore(name: keyof Categories) {
    const stored = await answerCache.get<never>(STORE_KEYS[name])
    // By now the service may have answered.
    if (!stored || this.categories[name]) return
    this.categories[name] = stored
    this.owner.change()
  }
}

const openClassify = lasting((owner) => new ClassifyModel(owner))

/** The categories, the same for all screens. */
export const useClassifyModel = () => useLasting(openClassify)
