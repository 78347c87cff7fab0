import { linkRow, type Page } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { EditableList } from '@/core/list/EditableList'
import { everywhere } from '@/core/list/everywhere'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { joinActivity } from '@/view/shared/activity'
import { deleteRecord } from '@/view/shared/deletion'
import type { MenuWords } from '../collect/CollectionEditForm'
import type { Collection, CollectionEntry } from '../recipeTypes'

interface ComponentAnswer {
  collection: Collection & { component: Page<CollectionEntry> }
}

const toRecipeEntry = ({ collectionRecipe, ...entry }: CollectionEntry) => ({
  ...linkRow(entry),
  material: collectionRecipe?.material,
})

/** A recipe list of the user's own, which the screen's address names. */
export const recipeCollectionModel = Models.createClass({
  contentId: '',
  /** The activity for which the user is choosing a list. */
  activityId: '',
  /** It has no id before the first recipes have come. */
  info: toImmutable<Partial<Collection>>({}),
  recipes: slot<EditableList<ReturnType<typeof toRecipeEntry>>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.activityId = this.getQueryArgv('activityId') ?? ''
    const filter = ({ collection: { component, ...info } }: ComponentAnswer) => {
      this.info = toImmutable<Partial<Collection>>(info)
      return { count: component.count, data: component.data.map(toRecipeEntry) }
    }
    this.recipes = new EditableList(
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

  /** Takes the ticked recipes out of the list. */
  async delete() {
    const { recipes, contentId } = this
    const childContentIds = recipes.selected.map((recipe) => recipe.get('contentId')).toArray()
    if (!childContentIds.length) return message('请选择要取消收藏的食谱')
    if (!(await tell('/collection/delMenuComponent', { collectionContentId: contentId, childContentIds }))) return
    message('修改成功')
    if (recipes.isAllSelected) this.selectAll()
    await this.fetch()
  },

  /** Changes the list's name and introduction. Gives whether that is done. */
  async modMenu(menu: MenuWords) {
    if (!(await tell('/collection/modMenu', { ...menu, contentId: this.contentId }))) {
      // Only the answer may have been lost. The next change begins with what the service has.
      this.fetch()
      return false
    }
    const names = { title: menu.title, coverTitle: menu.title }
    everywhere.update({ contentId: this.contentId }, names)
    // The next change begins with it, also when the list can't be loaded now.
    this.info = this.info.merge({ ...names, introduce: menu.introduce })
    await this.fetch()
    return true
  },

  /** Deletes the list and leaves its page. Gives whether it is gone. */
  async deleteMenu() {
    const isGone = await deleteRecord('/collection/delMenu', { contentId: this.contentId })
    if (isGone && this.isOnTop()) page.back(1)
    return isGone
  },

  /** Enters the list in the activity, and returns there. */
  async joinActivity() {
    if (!(await joinActivity(this.activityId, this.contentId))) return
    message('参与成功')
    if (this.isOnTop()) page.backToMark()
  },
})
export type recipeCollectionModel = InstanceType<typeof recipeCollectionModel>

export type OwnRecipe = Immutable<ReturnType<typeof toRecipeEntry>>
