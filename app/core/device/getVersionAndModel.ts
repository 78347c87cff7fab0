import { INNER_VERSION } from '@/core/router/hosts'
import { deviceInfo } from '@/platform/deviceInfo'
import { deviceUtil } from './deviceUtil'

/** What support wants to know beside a question: the version of the app, and the phone. */
export async function getVersionAndModel() {
  const { manufacturer, model, systemVersion, getIpAddress } = deviceInfo
  const ipAddress = await getIpAddress().catch(() => '')
  return {
    model: [manufacturer, model, `android ${systemVersion}`, ipAddress, ''].join(';'),
    version: `应用版本：${await deviceUtil.getVersion()};热更新版本：${INNER_VERSION}`,
  }
}
