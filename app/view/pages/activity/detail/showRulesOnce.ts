import { readJson } from '@/core/util/readJson'
import { storage } from '@/platform/storage'

const KEY = 'pqo_activity_rules_shown_key'

let shown: Promise<Record<string, boolean>> | undefined

async function read() {
  const stored = readJson<Record<string, boolean>>(await storage.getItem(KEY).catch(() => null))
  return stored && typeof stored === 'object' ? stored : {}
}

/** Runs the task for an activity whose rules this phone has not shown yet. */
export async function showRulesOnce(contentId: number, show: () => void) {
  shown ??= read()
  const seen = await shown
  if (seen[contentId]) return
  seen[contentId] = true
  show()
  await storage.setItem(KEY, JSON.stringify(seen))
}
