import { deviceUtil } from '@/core/device/deviceUtil'
import { splashCounter } from '@/core/device/splashCounter'
import { analyse } from '@/core/errors/analyse'
import { storage } from '@/platform/storage'

const VERSION_KEY = 'pqo_last_version_key'

/**
 * Called when the home page mounts, normally once per launch of the app. Counts the launch, which affects the choice of
 * the splash screen, and tells the analytics service if it's the first launch after the installation.
 */
export async function trackAppLaunch() {
  splashCounter.count()
  const [lastVersion, version] = await Promise.all([storage.getItem(VERSION_KEY), deviceUtil.getVersion()])
  if (lastVersion !== version) storage.setItem(VERSION_KEY, version)
  if (lastVersion) return
  analyse.setIsFirst(true)
  storage.setItem('pqo_show_service_key', 'false')
}
