import { storedJson } from '@/core/util/storedJson'

const KEY = 'pqo_activity_rules_shown_key'

let stored: Promise<Record<string, boolean>> | undefined

async function read() {
  const shown = await storedJson.get<Record<string, boolean>>(KEY)
  return shown && typeof shown === 'object' ? shown : {}
}

/** The activities whose rules this phone has shown. */
export const shownRules = {
  async has(contentId: number) {
    stored ??= read()
    return Boolean((await stored)[contentId])
  },
  async add(contentId: number) {
    stored ??= read()
    const shown = await stored
    shown[contentId] = true
    await storedJson.set(KEY, shown)
  },
}
