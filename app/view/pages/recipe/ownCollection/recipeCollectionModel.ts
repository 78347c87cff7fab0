import { addKeyAndLink, type PaginatedResponse } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { mountedLists } from '@/core/list/mountedLists'
import type { RowKey } from '@/core/list/PageHelper'
import { SelectableList } from '@/core/list/SelectableList'
import { page } from '@/core/page/page'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { joinActivity } from '@/view/shared/activity'
import { deleteRecord } from '@/view/shared/deletion'
import type { RecipeListTexts } from '../collect/CollectionEditForm'
import type { Collection, CollectionEntry } from '../recipeTypes'

interface CollectionResponse {
  collection: Collection & { component: PaginatedResponse<CollectionEntry> }
}

const toRecipeEntry = ({ collectionRecipe, ...entry }: CollectionEntry) => ({
  ...addKeyAndLink(entry),
  material: collectionRecipe?.material,
})

/** One of the user's own recipe lists; its id is in the page's URL. */
export const recipeCollectionModel = Models.createClass({
  contentId: '',
  /** Id of the contest for which the user is choosing a list, otherwise "". */
  activityId: '',
  /** The list itself, without its recipes. Empty until the first recipes are loaded. */
  info: toImmutable<Partial<Collection>>({}),
  recipes: declareField<SelectableList<ReturnType<typeof toRecipeEntry>>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.activityId = this.getQueryArgv('activityId') ?? ''
    const filter = ({ collection: { component, ...info } }: CollectionResponse) => {
      this.info = toImmutable<Partial<Collection>>(info)
      return { count: component.count, data: component.data.map(toRecipeEntry) }
    }
    this.recipes = new SelectableList(
      this,
      `/collection/getComponent?sort=createTime&contentId=${this.contentId}`,
      filter,
    )
  },

  get() {
    return this.recipes.get()
  },
  getInfo() {
    return this.info
  },

  fetch() {
    return this.recipes.fetch()
  },

  changeEditState() {
    this.recipes.changeEditState()
    this.change()
  },
  select(key: RowKey) {
    this.recipes.select(key)
    this.change()
  },
  selectAll() {
    this.recipes.selectAll()
    this.change()
  },

  /** Removes the selected recipes from the list. */
  async delete() {
    const { recipes, contentId } = this
    const childContentIds = recipes.selected.map((recipe) => recipe.get('contentId')).toArray()
    if (!childContentIds.length) return message('请选择要取消收藏的食谱')
    if (!(await sendToServer('/collection/delMenuComponent', { collectionContentId: contentId, childContentIds })))
      return
    message('修改成功')
    // Not `removeSelected`: the user may have selected other recipes since the request.
    recipes.removeAll((recipe) => childContentIds.some((id) => id === recipe.getIn(['contentId'])))
    if (recipes.isAllSelected) this.selectAll()
    await this.fetch()
  },

  /** Changes the list's title and introduction. */
  async modMenu(menu: RecipeListTexts) {
    if (!(await sendToServer('/collection/modMenu', { ...menu, contentId: this.contentId }))) {
      // The server may have saved the change although its response was lost. Reload the list, so that the next edit
      // starts from the saved texts.
      this.fetch()
      return false
    }
    const names = { title: menu.title, coverTitle: menu.title }
    mountedLists.updateRecord({ contentId: this.contentId }, names)
    // The next edit starts from these texts, even if the list can't be reloaded now.
    this.info = this.info.merge({ ...names, introduce: menu.introduce })
    await this.fetch()
    return true
  },

  async deleteMenu() {
    const isGone = await deleteRecord('/collection/delMenu', { contentId: this.contentId })
    if (isGone && this.isOnTop()) page.back(1)
    return isGone
  },

  /** Enters the list in the contest, and returns to the contest's page. */
  async joinActivity() {
    if (!(await joinActivity(this.activityId, this.contentId))) return
    message('参与成功')
    if (this.isOnTop()) page.backToMark()
  },
})
export type recipeCollectionModel = InstanceType<typeof recipeCollectionModel>

export type RecipeListEntry = Immutable<ReturnType<typeof toRecipeEntry>>
