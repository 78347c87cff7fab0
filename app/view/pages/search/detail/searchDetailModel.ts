import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { ListOwner } from '@/core/list/rows'
import { removeQuotes, SearchList } from '@/core/list/SearchList'
import { withQuery } from '@/core/router/url'
import { createSearchResultParser } from '@/view/shared/searchTypes'
import { type SearchItem, toSearchItem } from '../searchItem'
import { createSearchRequestUrl } from './createSearchRequestUrl'

/**
 * Indexes of the first two tabs on the results page. The third tab contains recipes by authors whose name matches the
 * keyword.
 */
export const RECIPES_TAB_INDEX = 0
const QUESTIONS_TAB_INDEX = 1

/**
 * Values of the request parameter `sort`, in the order of the bar above the recipes: by relevance, most baked first,
 * and only recipes by experts.
 */
const SORT_PARAMS = [undefined, 'dishNum', 'master']

type ListFactory = (owner: ListOwner, keyword: string) => PageHelper<SearchItem>

const createRecipeListFactory =
  (args: { sort?: string; listMode?: string }): ListFactory =>
  (owner, keyword) =>
    new PageHelper(
      owner,
      createSearchRequestUrl('/search/getMoreRecipe', keyword, args),
      createSearchResultParser('recipe', toSearchItem),
    )

const createQuestionList: ListFactory = (owner, keyword) =>
  new PageHelper(
    owner,
    createSearchRequestUrl('/search/getMoreQuestion', keyword),
    createSearchResultParser('question', (row) => {
      const item = toSearchItem(row)
      return { ...item, keyword, link: withQuery(item.link, { clientId: row.clientId }) }
    }),
  )

/** The results of a search for recipes or questions, with a separate list for each tab and sort order. */
export const searchDetailModel = Models.createClass({
  index: RECIPES_TAB_INDEX,
  recipeIndex: 0,
  recipeLists: declareField<SearchList<SearchItem>[]>(),
  questions: declareField<SearchList<SearchItem>>(),
  recipesByAuthor: declareField<SearchList<SearchItem>>(),

  initialize() {
    if (this.getQueryArgv('type') === 'question') this.index = QUESTIONS_TAB_INDEX
    const createSearchList = (open: ListFactory) => new SearchList(this, (keyword) => open(this, keyword))
    this.recipeLists = SORT_PARAMS.map((sort) => createSearchList(createRecipeListFactory({ sort })))
    this.questions = createSearchList(createQuestionList)
    this.recipesByAuthor = createSearchList(createRecipeListFactory({ listMode: 'clientname' }))
  },

  getSelectedList() {
    return [this.recipeLists[this.recipeIndex], this.questions, this.recipesByAuthor][this.index]
  },

  fetch(text: string) {
    // `removeQuotes` removes single quotes. Keep them in searches for recipes, whose names may contain some.
    return this.getSelectedList().search(this.index === RECIPES_TAB_INDEX ? text : removeQuotes(text))
  },

  getContent() {
    return this.getSelectedList().list?.get()
  },

  setIndex(index: number) {
    this.index = index
    this.change()
  },
  /** Selects the sort order of the recipes: `index` is its position in the bar above them. */
  setRecipeIndex(index: number) {
    this.recipeIndex = index
    this.change()
  },
})
export type searchDetailModel = InstanceType<typeof searchDetailModel>
