import { readTime } from '@/core/util/dates'
import { serviceTime } from '@/core/util/serviceTime'
import { splashModule } from '@/platform/splashModule'
import type { Session } from './session'

const DAY = 86_400_000

/** Who joined within the last day sees no splash screen at the next start. */
export function switchSplash({ client }: Session) {
  const createTime = client.get('createTime')
  if (!Number(client.get('clientId')) || !createTime) return
  const age = serviceTime() - readTime(createTime).getTime()
  splashModule.setSplashOpen(age >= DAY)
}
