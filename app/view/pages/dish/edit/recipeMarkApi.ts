import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'

interface FirstMark {
  /** The user has not rated the recipe yet. */
  isFirstMark: boolean
  /** The user. */
  clientId: number
}

/** How people rate recipes. */
export const recipeMarkApi = {
  isFirstMark: (contentId: number) => http.post<FirstMark>('/recipe/isFirstMark', { contentId }),

  /** 1 is best, 4 worst. */
  setMark: (contentId: number, clientMark: number) => tell('/recipe/setMark', { contentId, clientMark }),
}
