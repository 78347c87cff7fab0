import { onUserLeave } from '@/core/session/userState'

/** The kinds of models that outlive their screen. */
export const ModelNamespaces = {
  CLASSIFY: 'CLASSIFY',
  CLIENT_COURSE: 'CLIENT_COURSE',
  COLLECTION_MENU: 'COLLECTION_MENU',
  SEARCH_FAQ: 'SEARCH_FAQ',
  LEARN: 'LEARN',
  LESSON: 'LESSON',
  RECIPE: 'RECIPE',
  COLLECTION: 'COLLECTION',
  LIVE: 'LIVE',
  LIVE_ITEM: 'LIVE_ITEM',
  DISH: 'DISH',
  FAQ: 'FAQ',
  SIGN: 'SIGN',
  REMIND: 'REMIND',
  COIN: 'COIN',
  KEYWORDS: 'KEYWORDS',
  HOME_FEED: 'HOME_FEED',
  FEEDBACK: 'FEEDBACK',
} as const

export type ModelNamespace = keyof typeof ModelNamespaces

let models = new Map<string, unknown>()
// They hold what the user has liked, collected and bought.
onUserLeave(() => {
  models = new Map()
})

export const createModelKey = (namespace: ModelNamespace, id: string | number = '') => `${namespace}_${id}`

/** The model kept under the key; the first call makes it. A screen opened again starts from what it had. */
export function createModel<T>(key: string, factory: () => T): T {
  if (!models.has(key)) models.set(key, factory())
  return models.get(key) as T
}

export const useModel = createModel
