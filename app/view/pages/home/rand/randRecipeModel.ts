import { List } from 'immutable'
import { type ContentRow, linkRow } from '@/components/content/contentItem'
import { likeRow, type RowAction, rewardRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import type { RowKey } from '@/core/list/PageHelper'
import { type Rows, rowsOf } from '@/core/list/rows'
import { page } from '@/core/page/page'
import { type Immutable, toImmutable } from '@/core/util/immutable'

interface RandRecipeRow extends ContentRow {
  step?: { text: string }[]
}

const complete = (row: RandRecipeRow) => linkRow(row)

export type RandRecipe = Immutable<ReturnType<typeof complete>>

/** A batch of recipes that the service has picked at random. */
export const randRecipeModel = Models.createClass({
  /** Absent until the first batch has come. */
  batch: slot<List<RandRecipe> | undefined>(),
  rows: slot<Rows<RandRecipe>>(),
  /** The last load was refused or never answered. */
  hasFailed: false,

  initialize() {
    this.rows = rowsOf(
      this,
      () => this.batch ?? List(),
      (batch) => {
        this.batch = batch
      },
    )
  },

  async fetch() {
    const recipes = await ask.onTap<RandRecipeRow[]>('/recipe/getRecipeWithRand')
    this.hasFailed = !recipes
    if (recipes) this.batch = toImmutable(recipes.map(complete))
    this.change()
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

  get() {
    return this.batch
  },
})
export type randRecipeModel = InstanceType<typeof randRecipeModel>
