import { type Call, Refusal } from '../call'
import { type Content, isNewcomer, kinds, type Recipe } from '../records'
import type { State } from '../state'

type OfType<Type extends Content['type']> = Extract<Content, { type: Type }>

/** All content of a kind, the newest first. */
export const contentsOf = <Type extends Content['type']>({ state }: { state: State }, type: Type) =>
  [...state.contents.values()]
    .filter((content): content is OfType<Type> => content.type === type)
    .sort(
      (a, b) => Number(b.createTime > a.createTime) - Number(b.createTime < a.createTime) || b.contentId - a.contentId,
    )

/** The content that an argument names. */
export function contentAt(call: Call, name = 'contentId') {
  const content = call.state.contents.get(call.number(name))
  if (!content) throw new Refusal('内容不存在或已删除')
  return content
}

/** The content that an argument names, which must be of this kind. */
export function contentOfKindAt<Type extends Content['type']>(call: Call, type: Type, name?: string) {
  const content = contentAt(call, name)
  if (content.type !== type) throw new Refusal('内容不存在或已删除')
  return content as OfType<Type>
}

/** The content that an argument names, for its author. */
export function ownContentAt<Type extends Content['type']>(call: Call, type: Type, name?: string) {
  const { member } = call
  const content = contentOfKindAt(call, type, name)
  if (content.clientId !== member.clientId) throw new Refusal('只能修改自己的内容')
  return content
}

/** The recipes that everybody sees. */
export const publishedRecipes = (call: { state: State }) =>
  contentsOf(call, kinds.recipe).filter(({ state }) => state === 2)

/** Those that people have already baked and asked about. */
export const popularRecipes = (call: { state: State }) => publishedRecipes(call).slice(0, 60)

export const isIn = (recipe: Recipe, category: string) =>
  recipe.classify.some(({ classifyName }) => classifyName === category)

/** As whom tests log in; new to baking, with recipe lists alone. */
export const SAMPLE_MEMBER = 11

/** Everybody who may take part. */
export const membersIn = ({ members }: State) => [...members.values()].filter(({ isBlocked }) => !isBlocked)

/** Who has written the sample content. */
export const bakersIn = (state: State) =>
  membersIn(state)
    .filter((member) => member.clientId !== SAMPLE_MEMBER && !isNewcomer(member))
    .map(({ clientId }) => clientId)

/** Those bakers who also teach. */
export const teachersIn = (state: State) => bakersIn(state).filter((id) => state.members.get(id)?.isMaster)

/** The comments on the content itself, each of which begins a thread. The newest come first. */
export const threadsBelow = ({ state }: { state: State }, contentId: number) =>
  state.comments.filter((comment) => comment.commentContentId === contentId).reverse()

/** In another order each time. */
export const shuffled = <Item>(items: Item[]) =>
  items
    .map((item) => ({ item, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ item }) => item)

/** Those whose title has most in common with the text come first. */
export function related<Item extends { title: string }>(items: Item[], text: string) {
  const common = ({ title }: Item) => [...text].filter((letter) => title.includes(letter)).length
  return [...items].sort((a, b) => common(b) - common(a))
}
