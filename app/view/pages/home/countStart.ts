import { deviceUtil } from '@/core/device/deviceUtil'
import { splashCounter } from '@/core/device/splashCounter'
import { analyse } from '@/core/errors/analyse'
import { storage } from '@/platform/storage'

const VERSION_KEY = 'pqo_last_version_key'

/** Counts this start of the app, and tells the analytics when it is the first one after installing. */
export async function countStart() {
  splashCounter.count()
  const [lastVersion, version] = await Promise.all([storage.getItem(VERSION_KEY), deviceUtil.getVersion()])
  if (lastVersion !== version) storage.setItem(VERSION_KEY, version)
  if (lastVersion) return
  analyse.setIsFirst(true)
  storage.setItem('pqo_show_service_key', 'false')
}
