import { List } from 'immutable'
import { type ContentRow, linkRow } from '@/components/content/contentItem'
import { likeRow, type RowAction, rewardRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { RowKey } from '@/core/list/PageHelper'
import { type Rows, rowsOf } from '@/core/list/rows'
import { page } from '@/core/page/page'
import type { Immutable } from '@/core/util/immutable'

interface RandRecipeRow extends ContentRow {
  step?: { text: string }[]
}

const complete = (row: RandRecipeRow) => linkRow(row)

export type RandRecipe = Immutable<ReturnType<typeof complete>>

/** A batch of recipes that the service has picked at random. */
export const randRecipeModel = Models.createClass({
  batch: slot<LoadedRecord<{ recipes: ReturnType<typeof complete>[] }>>(),
  rows: slot<Rows<RandRecipe>>(),

  initialize() {
    this.batch = new LoadedRecord(this, '/recipe/getRecipeWithRand', {}, (recipes: RandRecipeRow[]) => ({
      recipes: recipes.map(complete),
    }))
    this.rows = rowsOf(
      this,
      () => this.batch.get().get('recipes') ?? List(),
      (recipes, isUnconfirmed) => this.batch.setItem(this.batch.get().set('recipes', recipes), isUnconfirmed),
    )
  },

  fetch() {
    return this.batch.fetchOnTap()
  },

  like(key: RowKey) {
    return this.act(likeRow, key)
  },
  reward(key: RowKey) {
    return this.act(rewardRow, key)
  },

  async act(action: RowAction, key: RowKey) {
    if (page.checkLogin()) await action(this.rows, key, Number(key))
  },
})
export type randRecipeModel = InstanceType<typeof randRecipeModel>
