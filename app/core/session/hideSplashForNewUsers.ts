import { parseServerTime } from '@/core/util/dates'
import { getServerTime } from '@/core/util/serverTime'
import { splashModule } from '@/platform/splashModule'
import type { Session } from './session'

const DAY_MS = 86_400_000

/** Users who signed up within the last 24 hours see no splash screen at the next start. */
export function hideSplashForNewUsers({ client }: Session) {
  const createTime = client.get('createTime')
  if (!client.get('clientId') || !createTime) return
  const age = getServerTime() - parseServerTime(createTime).getTime()
  splashModule.setSplashOpen(age >= DAY_MS)
}
