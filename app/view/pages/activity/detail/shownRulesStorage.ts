import { jsonStorage } from '@/core/util/jsonStorage'

const SHOWN_RULES_KEY = 'pqo_activity_rules_shown_key'

let shownRulesPromise: Promise<Record<string, boolean>> | undefined

async function loadShownRules() {
  const shown = await jsonStorage.get<Record<string, boolean>>(SHOWN_RULES_KEY)
  return shown && typeof shown === 'object' ? shown : {}
}

/** Remembers the activities whose rules the user has already seen, by the activity's id. Stored on the phone. */
export const shownRulesStorage = {
  async has(contentId: number) {
    shownRulesPromise ??= loadShownRules()
    return Boolean((await shownRulesPromise)[contentId])
  },
  async add(contentId: number) {
    shownRulesPromise ??= loadShownRules()
    const shown = await shownRulesPromise
    shown[contentId] = true
    await jsonStorage.set(SHOWN_RULES_KEY, shown)
  },
}
