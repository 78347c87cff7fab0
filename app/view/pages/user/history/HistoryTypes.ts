import { storage } from '@/platform/storage'
import type { HistoryKind } from '@/view/shared/clientHistoryModel'

export const HistoryTypes = { RECIPE: 'recipe', LESSON: 'lesson' } as const satisfies Record<string, HistoryKind>

const LAST_HISTORY_TYPE_KEY = 'pqo_last_history_type'

/** Returns the tab that the user selected last. The history page opens on it. */
export async function getLastType(): Promise<HistoryKind> {
  const type = await storage.getItem(LAST_HISTORY_TYPE_KEY).catch(() => null)
  return type === HistoryTypes.LESSON ? type : HistoryTypes.RECIPE
}

export const setLastType = (type: HistoryKind) => storage.setItem(LAST_HISTORY_TYPE_KEY, type)
