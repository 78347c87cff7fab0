import { type ApiCall, RequestError } from '../apiCall'
import { type Content, contentTypes, isNewMember, type Recipe, recipeStates } from '../records'
import type { State } from '../state'

type ContentOfType<Type extends Content['type']> = Extract<Content, { type: Type }>

/** Returns all content of one type, newest first. */
export const getContents = <Type extends Content['type']>({ state }: { state: State }, type: Type) =>
  [...state.contents.values()]
    .filter((content): content is ContentOfType<Type> => content.type === type)
    .sort(
      (a, b) => Number(b.createTime > a.createTime) - Number(b.createTime < a.createTime) || b.contentId - a.contentId,
    )

export function getRequestedContent(call: ApiCall, name = 'contentId') {
  const content = call.state.contents.get(call.number(name))
  if (!content) throw new RequestError('内容不存在或已删除')
  return content
}

export function getRequestedContentOfType<Type extends Content['type']>(call: ApiCall, type: Type, name?: string) {
  const content = getRequestedContent(call, name)
  if (content.type !== type) throw new RequestError('内容不存在或已删除')
  return content as ContentOfType<Type>
}

export function getRequestedOwnContent<Type extends Content['type']>(call: ApiCall, type: Type, name?: string) {
  const { member } = call
  const content = getRequestedContentOfType(call, type, name)
  if (content.clientId !== member.clientId) throw new RequestError('只能修改自己的内容')
  return content
}

export const getPublishedRecipes = (call: { state: State }) =>
  getContents(call, contentTypes.recipe).filter(({ state }) => state === recipeStates.published)

/** Returns the newest recipes. Only these have sample dishes and sample questions. */
export const getNewestRecipes = (call: { state: State }) => getPublishedRecipes(call).slice(0, 60)

export const isInCategory = (recipe: Recipe, category: string) =>
  recipe.classify.some(({ classifyName }) => classifyName === category)

/**
 * Id of the member that tests usually log in as: a beginner with recipe lists and drafts, but no published recipes or
 * dishes.
 */
export const TEST_MEMBER_ID = 11

export const getActiveMembers = ({ members }: State) => [...members.values()].filter(({ isBlocked }) => !isBlocked)

/** Leaves out the test member, who has no published recipes or dishes. */
export const getSampleAuthorIds = (state: State) =>
  getActiveMembers(state)
    .filter((member) => member.clientId !== TEST_MEMBER_ID && !isNewMember(member))
    .map(({ clientId }) => clientId)

export const getTeacherIds = (state: State) => getSampleAuthorIds(state).filter((id) => state.members.get(id)?.isMaster)

/** Comments on the content itself, without replies, newest first. Each of them starts a thread. */
export const getTopLevelComments = ({ state }: { state: State }, contentId: number) =>
  state.comments.filter((comment) => comment.commentContentId === contentId).reverse()

export const shuffle = <Item>(items: Item[]) =>
  items
    .map((item) => ({ item, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ item }) => item)

/** Sorts items by how many characters of the text their title contains, most similar first. */
export function sortBySimilarity<Item extends { title: string }>(items: Item[], text: string) {
  const common = ({ title }: Item) => [...text].filter((letter) => title.includes(letter)).length
  return [...items].sort((a, b) => common(b) - common(a))
}
