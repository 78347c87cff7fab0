import type { Call } from '../call'
import { memberState } from '../ownState'
import { isNewcomer, kinds } from '../records'
import { contentsOf, publishedRecipes } from './lookup'

/** The ids of the recipes and courses that a member has opened, the latest first. */
export const openedBy = memberState((member, state) => {
  if (isNewcomer(member)) return []
  const recipes = publishedRecipes({ state }).filter((_, i) => i % 5 === 1)
  return [...recipes.slice(0, 14), ...contentsOf({ state }, kinds.course).slice(0, 5)].map((one) => one.contentId)
})

/** Notes that the visitor opens a recipe or a course. */
export function noteVisit(call: Call, contentId: number) {
  if (!call.visitor) return
  forget(call, [contentId])
  openedBy(call).unshift(contentId)
}

export function forget(call: Call, contentIds: number[]) {
  const ids = openedBy(call)
  ids.splice(0, ids.length, ...ids.filter((id) => !contentIds.includes(id)))
}
