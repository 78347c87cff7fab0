import { List } from 'immutable'
import { declareField, Models } from '@/core/framework/createClass'
import { fetchData } from '@/core/http/requests'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { responseCache } from '@/core/util/responseCache'
import { PLATFORM_CODE } from '@/platform/system'
import { userConfiguration } from '@/view/shared/userConfiguration'
import type { CategoryBlock, CategoryBlockData, HomePageResponse } from './homeTypes'

const BLOCKS_PATH = '/v2/index/get'

const toCategoryBlock = ({ categoryId, title, moreLink, style, item }: CategoryBlockData): CategoryBlock => ({
  key: categoryId,
  title,
  moreLink,
  style,
  item: (item ?? []).map(({ categoryItemId, recipeContentId, link, title, image }) => ({
    key: categoryItemId,
    recipeContentId,
    link,
    title,
    image,
  })),
})

/**
 * Loads the blocks above the home feed: banners, icons and lists. The same response says whether the user is a
 * beginner, which is saved in `userConfiguration`.
 */
export const categoryModel = Models.createClass({
  blocks: List<Immutable<CategoryBlock>>(),
  /** Whether a request has finished since the app started, successfully or not. */
  hasFetched: false,
  hasFailed: false,
  restored: declareField<Promise<void>>(),

  initialize() {
    this.restored = this.restore()
  },

  async restore() {
    const [stored] = await Promise.all([responseCache.get<CategoryBlock[]>(BLOCKS_PATH), userConfiguration.restored])
    this.blocks = toImmutable(stored ?? [])
    this.change()
  },

  /** Resolves to true if the blocks were loaded. */
  async fetch() {
    await this.restored
    const response = await fetchData<HomePageResponse>(BLOCKS_PATH, { platform: PLATFORM_CODE })
    this.hasFetched = true
    this.hasFailed = !response
    if (response) {
      userConfiguration.set({ isNewbie: response.isNewbie })
      const blocks = (response.category ?? []).map(toCategoryBlock)
      responseCache.set(BLOCKS_PATH, blocks)
      this.blocks = toImmutable(blocks)
    }
    this.change()
    return Boolean(response)
  },

  get() {
    return this.blocks
  },

  isLoading() {
    return this.blocks.isEmpty() && !this.hasFetched
  },
})
export type categoryModel = InstanceType<typeof categoryModel>
