import { addKeyAndLink, type ContentRow } from '@/components/content/contentItem'
import { likeRow, type RowAction, rewardRow } from '@/components/content/rowActions'
import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { RowKey } from '@/core/list/PageHelper'
import { getNestedRows } from '@/core/list/rows'
import { page } from '@/core/page/page'
import type { Immutable } from '@/core/util/immutable'

interface RandRecipeRow extends ContentRow {
  step?: { text: string }[]
}

const toRandRecipe = (row: RandRecipeRow) => addKeyAndLink(row)

export type RandRecipe = Immutable<ReturnType<typeof toRandRecipe>>

/** Random recipes, chosen by the server. Each `fetch` replaces them with others. */
export const randRecipeModel = Models.createClass({
  batch: declareField<LoadedRecord<{ recipes: ReturnType<typeof toRandRecipe>[] }>>(),

  initialize() {
    this.batch = new LoadedRecord(this, '/recipe/getRecipeWithRand', {}, (recipes: RandRecipeRow[]) => ({
      recipes: recipes.map(toRandRecipe),
    }))
  },

  fetch() {
    return this.batch.fetchOnTap()
  },

  like(key: RowKey) {
    return this.runRowAction(likeRow, key)
  },
  reward(key: RowKey) {
    return this.runRowAction(rewardRow, key)
  },

  async runRowAction(action: RowAction, key: RowKey) {
    if (page.checkLogin()) await action(getNestedRows(this.batch, ['recipes']), key, Number(key))
  },
})
export type randRecipeModel = InstanceType<typeof randRecipeModel>
