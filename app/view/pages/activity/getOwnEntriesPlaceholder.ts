import type { EntryListState } from './activityTypes'

/**
 * Returns a placeholder for the user's own entries and for the button to join. It's a loading text or, after an error,
 * a retry button. Returns undefined once the entries are loaded.
 */
export function getOwnEntriesPlaceholder(own: EntryListState): { title: string; onPress?: () => unknown } | undefined {
  if (!own.get('data').isEmpty()) return undefined
  if (own.get('hasFailed')) return { title: '加载失败，点击重试', onPress: own.get('fetch') }
  return own.get('hasMore') ? { title: '正在加载…', onPress: undefined } : undefined
}
