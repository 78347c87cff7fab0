import type { CollectionEntry, Collection as CollectionRecord } from '@/view/pages/recipe/recipeTypes'
import type { RecipeMenu } from '@/view/shared/recipeMenu'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { type Collection, type Content, contentTypes, type Menu, type VideoSeries } from '../../records'
import { categoryTree } from '../../shared/categories'
import { createContentFields } from '../../shared/contentFields'
import {
  getContents,
  getRequestedContent,
  getRequestedContentOfType,
  getRequestedOwnContent,
} from '../../shared/lookup'
import { hasMark, toggleReaction } from '../../shared/marks'
import { handleCollect } from '../../shared/reactions'
import { getAuthorFields, getUserReactions, toContentRow } from '../../shared/rows'

type AnyCollection = Collection | VideoSeries | Menu

/** The contents of a collection, without deleted ones. */
const getCollectionContents = ({ state }: ApiCall, { entries }: AnyCollection) =>
  entries.flatMap((id) => state.contents.get(id) ?? [])

function getRequestedCollection(call: ApiCall, name?: string) {
  const content = getRequestedContent(call, name)
  if (!('entries' in content)) throw new RequestError('食单不存在或已删除')
  return content
}

const toCollectionRecord = (call: ApiCall, collection: AnyCollection): CollectionRecord => ({
  contentId: collection.contentId,
  type: collection.type,
  title: collection.title,
  coverTitle: collection.title,
  introduce: collection.summary,
  coverSummary: collection.summary,
  image: collection.image,
  coverImage: collection.coverImage,
  ...getAuthorFields(call, collection.clientId),
  totalNum: getCollectionContents(call, collection).length,
  shareTitle: '',
  visitClient: getUserReactions(call, collection),
})

const convertTextToHtml = (text: string) => text && `<p>${text.replaceAll('<', '&lt;').replaceAll('\n', '<br>')}</p>`

const toEntryRow = (call: ApiCall, content: Content): CollectionEntry => ({
  ...toContentRow(call, content),
  dishNum: getContents(call, contentTypes.dish).filter(({ recipeId }) => recipeId === content.contentId).length,
  collectionRecipe:
    content.type === contentTypes.recipe ? { material: content.material.map(({ name }) => ({ name })) } : undefined,
})

// The current member's own recipe lists ("menus")

const getOwnMenus = (call: ApiCall) =>
  getContents(call, contentTypes.menu).filter(({ clientId }) => clientId === call.member.clientId)

const getRequestedOwnMenu = (call: ApiCall, name?: string) => getRequestedOwnContent(call, contentTypes.menu, name)

function toMenuRow(call: ApiCall, menu: Menu): RecipeMenu {
  const contents = getCollectionContents(call, menu)
  return {
    contentId: menu.contentId,
    type: menu.type,
    coverTitle: menu.title,
    totalNum: contents.length,
    hasAdded: menu.entries.includes(call.number('contentId')),
    coverImages: contents.slice(0, 3).map(({ coverImage }) => coverImage),
  }
}

function getMenuTexts(call: ApiCall) {
  const title = call.text('title').trim()
  if (!title) throw new RequestError('请输入食单名称')
  return { title, summary: call.text('introduce').trim() }
}

function addMenu(call: ApiCall) {
  const menu: Menu = { ...createContentFields(call, getMenuTexts(call)), type: contentTypes.menu, entries: [] }
  call.state.contents.set(menu.contentId, menu)
  return menu.contentId
}

/**
 * Replaces the recipes in a recipe list. The cover of the first recipe becomes the cover of the list. Also updates the
 * member's bookmarks ("collect"): a recipe is bookmarked if it's in any of the member's lists.
 */
function setMenuRecipes(call: ApiCall, menu: Menu, entries: number[]) {
  menu.entries = entries
  const { coverImage = '' } = getCollectionContents(call, menu)[0] ?? {}
  Object.assign(menu, { image: coverImage, coverImage })
  const collected = getOwnMenus(call).flatMap((own) => own.entries)
  for (const recipe of getContents(call, contentTypes.recipe)) {
    const { contentId } = recipe
    if (!!hasMark(call, 'collect', contentId) !== collected.includes(contentId)) toggleReaction(call, 'collect', recipe)
  }
}

export const collectionHandlers: RequestHandlers = {
  'GET /classify/getByEditRecipe': () => ({ classify: categoryTree }),

  'GET /collection/get': (call) => {
    const collection = toCollectionRecord(call, getRequestedCollection(call))
    return { collection: { ...collection, introduce: convertTextToHtml(collection.introduce) } }
  },
  'GET /collection/getComponent': (call) => {
    const collection = getRequestedCollection(call)
    const component = call.paginate(getCollectionContents(call, collection), (content) => toEntryRow(call, content))
    return { collection: { ...toCollectionRecord(call, collection), component } }
  },
  'POST /collection/collect': handleCollect,

  'GET /collection/getMenu': (call) => call.paginate(getOwnMenus(call), (menu) => toMenuRow(call, menu)),
  'GET /collection/getMenuByActivity': (call) => call.paginate(getOwnMenus(call), (menu) => toMenuRow(call, menu)).data,
  'POST /collection/addMenu': addMenu,
  'POST /collection/modMenu': (call) => void Object.assign(getRequestedOwnMenu(call), getMenuTexts(call)),
  'POST /collection/delMenu': (call) => {
    const menu = getRequestedOwnMenu(call)
    setMenuRecipes(call, menu, [])
    call.state.contents.delete(menu.contentId)
  },
  'POST /collection/addMenuComponent': (call) => {
    const menu = getRequestedOwnMenu(call, 'collectionContentId')
    const recipe = getRequestedContentOfType(call, contentTypes.recipe)
    setMenuRecipes(call, menu, [...new Set([recipe.contentId, ...menu.entries])])
  },
  'POST /collection/delMenuComponent': (call) => {
    const menu = getRequestedOwnMenu(call, 'collectionContentId')
    const removed = [call.text('childContentId'), ...call.texts('childContentIds')].map(Number)
    setMenuRecipes(
      call,
      menu,
      menu.entries.filter((id) => !removed.includes(id)),
    )
  },
}
