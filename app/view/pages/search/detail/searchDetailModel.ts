import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import { SearchList, toKeyword } from '@/core/list/SearchList'
import { withQuery } from '@/core/router/url'
import { found } from '@/view/shared/searchTypes'
import { type SearchItem, toSearchItem } from '../searchItem'
import { searchAddress } from './searchAddress'

/** The first tabs. The third one has the recipes of authors with such a name. */
export const RECIPES = 0
const QUESTIONS = 1

/** The orders of the recipes: as they fit, the most baked first, those of experts alone. */
const SORTS = [undefined, 'dishNum', 'master']

type Open = (owner: Owner, keyword: string) => PageHelper<SearchItem>

const recipes =
  (args: { sort?: string; listMode?: string }): Open =>
  (owner, keyword) =>
    new PageHelper(owner, searchAddress('/search/getMoreRecipe', keyword, args), found('recipe', toSearchItem))

const questions: Open = (owner, keyword) =>
  new PageHelper(
    owner,
    searchAddress('/search/getMoreQuestion', keyword),
    found('question', (row) => {
      const item = toSearchItem(row)
      return { ...item, keyword, link: withQuery(item.link, { clientId: row.clientId }) }
    }),
  )

/** The recipes and questions that a keyword finds. */
export const searchDetailModel = Models.createClass({
  index: RECIPES,
  recipeIndex: 0,
  recipes: slot<SearchList<SearchItem>[]>(),
  questions: slot<SearchList<SearchItem>>(),
  authors: slot<SearchList<SearchItem>>(),

  initialize() {
    if (this.getQueryArgv('type') === 'question') this.index = QUESTIONS
    const listOf = (open: Open) => new SearchList(this, (keyword) => open(this, keyword))
    this.recipes = SORTS.map((sort) => listOf(recipes({ sort })))
    this.questions = listOf(questions)
    this.authors = listOf(recipes({ listMode: 'clientname' }))
  },

  getSelected() {
    return [this.recipes[this.recipeIndex], this.questions, this.authors][this.index]
  },

  /** Searches in the selected tab. */
  fetch(text: string) {
    // A recipe's name may have a quote in it.
    return this.getSelected().search(this.index === RECIPES ? text : toKeyword(text))
  },

  /** Nothing before the first search. */
  getContent() {
    return this.getSelected().list?.get()
  },

  /** Selects a tab. */
  setIndex(index: number) {
    this.index = index
    this.change()
  },
  /** Selects an order of the recipes. */
  setRecipeIndex(index: number) {
    this.recipeIndex = index
    this.change()
  },
})
export type searchDetailModel = InstanceType<typeof searchDetailModel>
