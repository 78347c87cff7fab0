import { http } from '@/core/http/http'
import { sendToServer } from '@/core/http/requests'

interface RatingStatusResponse {
  /** Whether the user hasn't rated the recipe yet. */
  isFirstMark: boolean
  /** Id of the current user. */
  clientId: number
}

/** Requests to rate the recipe that a dish was made from. */
export const recipeMarkApi = {
  isFirstMark: (contentId: number) => http.post<RatingStatusResponse>('/recipe/isFirstMark', { contentId }),

  /** Rates a recipe. `clientMark` is a number from 1 (best) to 4 (worst). */
  setMark: (contentId: number, clientMark: number) => sendToServer('/recipe/setMark', { contentId, clientMark }),
}
