import type { ApiCall } from '../apiCall'
import { contentTypes, isNewMember } from '../records'
import { createMemberStateGetter } from '../stateGetters'
import { getContents, getPublishedRecipes } from './lookup'

/** Ids of the recipes and courses that a member has opened, most recent first. */
export const getOpenedContentIds = createMemberStateGetter((member, state) => {
  if (isNewMember(member)) return []
  const recipes = getPublishedRecipes({ state }).filter((_, i) => i % 5 === 1)
  return [...recipes.slice(0, 14), ...getContents({ state }, contentTypes.course).slice(0, 5)].map(
    (one) => one.contentId,
  )
})

export function addToHistory(call: ApiCall, contentId: number) {
  if (!call.visitor) return
  removeFromHistory(call, [contentId])
  getOpenedContentIds(call).unshift(contentId)
}

export function removeFromHistory(call: ApiCall, contentIds: number[]) {
  const ids = getOpenedContentIds(call)
  ids.splice(0, ids.length, ...ids.filter((id) => !contentIds.includes(id)))
}
