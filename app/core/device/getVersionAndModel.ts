import { INNER_VERSION } from '@/core/router/hosts'
import { deviceInfo } from '@/platform/deviceInfo'
import { deviceUtil } from './deviceUtil'

/** Returns the app version and phone model, which are sent to support with the user's question or feedback. */
export async function getVersionAndModel() {
  const { manufacturer, model, systemVersion, getIpAddress } = deviceInfo
  const ipAddress = await getIpAddress().catch(() => '')
  return {
    model: [manufacturer, model, `android ${systemVersion}`, ipAddress, ''].join(';'),
    version: `应用版本：${await deviceUtil.getVersion()};热更新版本：${INNER_VERSION}`,
  }
}
