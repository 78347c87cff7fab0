import type { EntryState } from './activityTypes'

/**
 * What stands in the place of an invitation to join as long as nobody knows whether the viewer has an entry: that it
 * loads, or after a failure the way to try again.
 */
export function waitingFor(own: EntryState): { title: string; onPress?: () => unknown } | undefined {
  if (!own.get('data').isEmpty()) return undefined
  if (own.get('hasFailed')) return { title: '加载失败，点击重试', onPress: own.get('fetch') }
  return own.get('hasMore') ? { title: '正在加载…', onPress: undefined } : undefined
}
