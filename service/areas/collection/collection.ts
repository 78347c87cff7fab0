import type { CollectionEntry, Collection as CollectionRecord } from '@/view/pages/recipe/recipeTypes'
import type { RecipeMenu } from '@/view/shared/recipeMenu'
import { type Answers, type Call, Refusal } from '../../call'
import { type Collection, type Content, kinds, type Menu, type VideoSeries } from '../../records'
import { classifyTree } from '../../shared/classify'
import { contentAt, contentOfKindAt, contentsOf, ownContentAt } from '../../shared/lookup'
import { has, toggle } from '../../shared/marks'
import { newPost } from '../../shared/post'
import { collect } from '../../shared/reactions'
import { authorOf, contentRow, visitorState } from '../../shared/rows'

type AnyCollection = Collection | VideoSeries | Menu

/** What is in a collection and still exists. */
const contentsIn = ({ state }: Call, { entries }: AnyCollection) =>
  entries.flatMap((id) => state.contents.get(id) ?? [])

function collectionAt(call: Call, name?: string) {
  const content = contentAt(call, name)
  if (!('entries' in content)) throw new Refusal('食单不存在或已删除')
  return content
}

const collectionRecord = (call: Call, collection: AnyCollection): CollectionRecord => ({
  contentId: collection.contentId,
  type: collection.type,
  title: collection.title,
  coverTitle: collection.title,
  introduce: collection.summary,
  coverSummary: collection.summary,
  image: collection.image,
  coverImage: collection.coverImage,
  ...authorOf(call, collection.clientId),
  totalNum: contentsIn(call, collection).length,
  shareTitle: '',
  visitClient: visitorState(call, collection),
})

/** What people have typed, as pages show it. */
const toHtml = (text: string) => text && `<p>${text.replaceAll('<', '&lt;').replaceAll('\n', '<br>')}</p>`

const entryRow = (call: Call, content: Content): CollectionEntry => ({
  ...contentRow(call, content),
  dishNum: contentsOf(call, kinds.dish).filter(({ recipeId }) => recipeId === content.contentId).length,
  collectionRecipe:
    content.type === kinds.recipe ? { material: content.material.map(({ name }) => ({ name })) } : undefined,
})

// The recipe lists of a member's own

const ownMenus = (call: Call) =>
  contentsOf(call, kinds.menu).filter(({ clientId }) => clientId === call.member.clientId)

const ownMenu = (call: Call, name?: string) => ownContentAt(call, kinds.menu, name)

function menuRow(call: Call, menu: Menu): RecipeMenu {
  const contents = contentsIn(call, menu)
  return {
    contentId: menu.contentId,
    type: menu.type,
    coverTitle: menu.title,
    totalNum: contents.length,
    hasAdded: menu.entries.includes(call.number('contentId')),
    coverImages: contents.slice(0, 3).map(({ coverImage }) => coverImage),
  }
}

/** The name and introduction of a list, as its form sends them. */
function menuWords(call: Call) {
  const title = call.text('title').trim()
  if (!title) throw new Refusal('请输入食单名称')
  return { title, summary: call.text('introduce').trim() }
}

function addMenu(call: Call) {
  const menu: Menu = { ...newPost(call, menuWords(call)), type: kinds.menu, entries: [] }
  call.state.contents.set(menu.contentId, menu)
  return menu.contentId
}

/** Puts other recipes into a list, whose cover is that of the first. Who has a recipe in any list has collected it. */
function setEntries(call: Call, menu: Menu, entries: number[]) {
  menu.entries = entries
  const { coverImage = '' } = contentsIn(call, menu)[0] ?? {}
  Object.assign(menu, { image: coverImage, coverImage })
  const collected = ownMenus(call).flatMap((own) => own.entries)
  for (const recipe of contentsOf(call, kinds.recipe)) {
    const { contentId } = recipe
    if (!!has(call, 'collect', contentId) !== collected.includes(contentId)) toggle(call, 'collect', recipe)
  }
}

export const collectionAnswers: Answers = {
  'GET /classify/getByEditRecipe': () => ({ classify: classifyTree }),

  'GET /collection/get': (call) => {
    const collection = collectionRecord(call, collectionAt(call))
    return { collection: { ...collection, introduce: toHtml(collection.introduce) } }
  },
  'GET /collection/getComponent': (call) => {
    const collection = collectionAt(call)
    const component = call.page(contentsIn(call, collection), (content) => entryRow(call, content))
    return { collection: { ...collectionRecord(call, collection), component } }
  },
  'POST /collection/collect': collect,

  'GET /collection/getMenu': (call) => call.page(ownMenus(call), (menu) => menuRow(call, menu)),
  'GET /collection/getMenuByActivity': (call) => call.page(ownMenus(call), (menu) => menuRow(call, menu)).data,
  'POST /collection/addMenu': addMenu,
  'POST /collection/modMenu': (call) => void Object.assign(ownMenu(call), menuWords(call)),
  'POST /collection/delMenu': (call) => {
    const menu = ownMenu(call)
    setEntries(call, menu, [])
    call.state.contents.delete(menu.contentId)
  },
  'POST /collection/addMenuComponent': (call) => {
    const menu = ownMenu(call, 'collectionContentId')
    const recipe = contentOfKindAt(call, kinds.recipe)
    setEntries(call, menu, [...new Set([recipe.contentId, ...menu.entries])])
  },
  'POST /collection/delMenuComponent': (call) => {
    const menu = ownMenu(call, 'collectionContentId')
    const removed = [call.text('childContentId'), ...call.texts('childContentIds')].map(Number)
    setEntries(
      call,
      menu,
      menu.entries.filter((id) => !removed.includes(id)),
    )
  },
}
