import type { EntryListState } from './activityTypes'

/**
 * Returns what to show instead of the invitation to join while it's unknown whether the user has entries: a loading
 * text, or a retry button after an error. Returns undefined once that is known.
 */
export function getLoadingPlaceholder(own: EntryListState): { title: string; onPress?: () => unknown } | undefined {
  if (!own.get('data').isEmpty()) return undefined
  if (own.get('hasFailed')) return { title: '加载失败，点击重试', onPress: own.get('fetch') }
  return own.get('hasMore') ? { title: '正在加载…', onPress: undefined } : undefined
}
