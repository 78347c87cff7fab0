import { storage } from '@/platform/storage'

/** The kinds of things that a user can collect. */
export const CollectTypes = {
  RECIPE: 'recipe',
  LESSON: 'lesson',
  COLLECTION: 'collection',
  QUESTION: 'question',
  ARTICLE: 'article',
} as const

export type CollectType = (typeof CollectTypes)[keyof typeof CollectTypes]

const LAST_COLLECT_TYPE_KEY = 'pqo_last_collect_type'

/** The kind that was collected last: the favourites open on it. */
export async function getLastType(): Promise<CollectType> {
  const last = await storage.getItem(LAST_COLLECT_TYPE_KEY).catch(() => null)
  return Object.values(CollectTypes).find((type) => type === last) ?? CollectTypes.RECIPE
}

export const setLastType = (type: CollectType) => storage.setItem(LAST_COLLECT_TYPE_KEY, type)
