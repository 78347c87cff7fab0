import { storage } from '@/platform/storage'

/** The types of content that users can add to their favorites. */
export const CollectTypes = {
  RECIPE: 'recipe',
  LESSON: 'lesson',
  COLLECTION: 'collection',
  QUESTION: 'question',
  ARTICLE: 'article',
} as const

export type CollectType = (typeof CollectTypes)[keyof typeof CollectTypes]

const LAST_COLLECT_TYPE_KEY = 'pqo_last_collect_type'

/**
 * Resolves to the type of content that the user added to the favorites last. The favorites page opens on the tab of
 * this type.
 */
export async function getLastType(): Promise<CollectType> {
  const last = await storage.getItem(LAST_COLLECT_TYPE_KEY).catch(() => null)
  return Object.values(CollectTypes).find((type) => type === last) ?? CollectTypes.RECIPE
}

export const setLastType = (type: CollectType) => storage.setItem(LAST_COLLECT_TYPE_KEY, type)
