import { type Call, Refusal } from './call'
import { type Content, kinds, type Recipe } from './records'

type OfType<Type extends Content['type']> = Extract<Content, { type: Type }>

/** All content of a kind, the newest first. */
export const contentsOf = <Type extends Content['type']>({ state }: Call, type: Type) =>
  [...state.contents.values()]
    .filter((content): content is OfType<Type> => content.type === type)
    .sort((a, b) => Number(b.createTime > a.createTime) - Number(b.createTime < a.createTime))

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

/** The recipes that everybody sees. */
export const publishedRecipes = (call: Call) => contentsOf(call, kinds.recipe).filter(({ state }) => state === 2)

export const isIn = (recipe: Recipe, category: string) =>
  recipe.classify.some(({ classifyName }) => classifyName === category)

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
