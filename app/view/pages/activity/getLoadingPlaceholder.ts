import type { EntryListState } from './activityTypes'

/**
 * Until the user's own entries are loaded, it's unknown whether the user has already joined the activity. Returns what
 * to show instead of the button to join: a loading text, or a retry button after an error. Returns undefined once the
 * entries are loaded.
 */
export function getLoadingPlaceholder(own: EntryListState): { title: string; onPress?: () => unknown } | undefined {
  if (!own.get('data').isEmpty()) return undefined
  if (own.get('hasFailed')) return { title: '加载失败，点击重试', onPress: own.get('fetch') }
  return own.get('hasMore') ? { title: '正在加载…', onPress: undefined } : undefined
}
