import { splashModule } from '@/platform/splashModule'
import { storage } from '@/platform/storage'

const LEARN_KEY = 'pqo_not_continuous_learning_count'
const BUY_KEY = 'pqo_not_continuous_buying_count'
/** After this many launches without learning or buying, a different splash screen tries to win the user back. */
const INACTIVE_LAUNCH_LIMIT = 3

async function countLaunch(key: string) {
  const count = (Number(await storage.getItem(key)) || 0) + 1
  storage.setItem(key, String(count))
  return count
}

function clear(key: string) {
  storage.setItem(key, '0')
  splashModule.setSplashOpenType(0)
}

/**
 * Counts the app launches since the user last opened a lesson and last bought something. They decide which splash
 * screen the next start shows.
 */
export const splashCounter = {
  async count() {
    const counts = await Promise.all([countLaunch(LEARN_KEY), countLaunch(BUY_KEY)])
    splashModule.setSplashOpenType(Math.min(...counts) < INACTIVE_LAUNCH_LIMIT ? 0 : 1)
  },
  clearLearnCount: () => clear(LEARN_KEY),
  clearBuyCount: () => clear(BUY_KEY),
}
