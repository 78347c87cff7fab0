import { splashModule } from '@/platform/splashModule'
import { storage } from '@/platform/storage'

const LAUNCHES_WITHOUT_LEARNING_KEY = 'pqo_not_continuous_learning_count'
const LAUNCHES_WITHOUT_BUYING_KEY = 'pqo_not_continuous_buying_count'
/**
 * After this many launches without learning or buying, the app shows a different splash screen, to win the user back.
 */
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
 * Counts the app launches since the user last opened a lesson and last bought something. These counts decide which
 * splash screen the next start shows.
 */
export const splashCounter = {
  async count() {
    const counts = await Promise.all([
      countLaunch(LAUNCHES_WITHOUT_LEARNING_KEY),
      countLaunch(LAUNCHES_WITHOUT_BUYING_KEY),
    ])
    splashModule.setSplashOpenType(Math.min(...counts) < INACTIVE_LAUNCH_LIMIT ? 0 : 1)
  },
  clearLearnCount: () => clear(LAUNCHES_WITHOUT_LEARNING_KEY),
  clearBuyCount: () => clear(LAUNCHES_WITHOUT_BUYING_KEY),
}
