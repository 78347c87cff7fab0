import type { EntryListState } from './activityTypes'

/**
 * Returns what to show instead of the user's own entries, and of the button to join, until the entries are loaded: a
 * loading text, or a retry button after an error. Returns undefined afterwards.
 */
export function getOwnEntriesPlaceholder(own: EntryListState): { title: string; onPress?: () => unknown } | undefined {
  if (!own.get('data').isEmpty()) return undefined
  if (own.get('hasFailed')) return { title: '加载失败，点击重试', onPress: own.get('fetch') }
  return own.get('hasMore') ? { title: '正在加载…', onPress: undefined } : undefined
}
