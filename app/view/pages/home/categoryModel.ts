import { List } from 'immutable'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { answerCache } from '@/core/util/answerCache'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { PLATFORM } from '@/platform/system'
import { userConfiguration } from '@/view/shared/userConfiguration'
import type { CategoryBlock, CategoryRow, HomeConfiguration } from './homeTypes'

const PATH = '/v2/index/get'

const toBlock = ({ categoryId, title, moreLink, style, item }: CategoryRow): CategoryBlock => ({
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

/** What the service puts at the top of the home page, and whether it takes the user for a beginner. */
export const categoryModel = Models.createClass({
  blocks: List<Immutable<CategoryBlock>>(),
  /** The service has answered, if only to refuse. */
  hasAnswer: false,
  hasFailed: false,
  restored: slot<Promise<void>>(),

  initialize() {
    this.restored = this.restore()
  },

  async restore() {
    const [stored] = await Promise.all([answerCache.get<CategoryBlock[]>(PATH), userConfiguration.restored])
    this.blocks = toImmutable(stored ?? [])
    this.change()
  },

  /** Resolves to whether the service gave them. */
  async fetch() {
    await this.restored
    const answer = await ask<HomeConfiguration>(PATH, { platform: PLATFORM })
    this.hasAnswer = true
    this.hasFailed = !answer
    if (answer) {
      userConfiguration.set({ isNewbie: answer.isNewbie })
      const blocks = answer.category.map(toBlock)
      answerCache.set(PATH, blocks)
      this.blocks = toImmutable(blocks)
    }
    this.change()
    return Boolean(answer)
  },

  get() {
    return this.blocks
  },

  /** There is nothing to show yet, but there may be soon. */
  isLoading() {
    return this.blocks.isEmpty() && !this.hasAnswer
  },
})
export type categoryModel = InstanceType<typeof categoryModel>
