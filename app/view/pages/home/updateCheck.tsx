import { deviceUtil } from '@/core/device/deviceUtil'
import { http } from '@/core/http/http'
import { prompts } from '@/core/overlay/prompts'
import { compareVersions } from '@/core/util/compareVersions'
import { PLATFORM } from '@/platform/system'
import type { AppUpdate } from './homeTypes'
import { UpdateDialog } from './UpdateDialog'

/** Above the tips that the start may bring. */
const LEVEL = 9

export const updateCheck = {
  /**
   * Offers the newest version of the app, in front of the screen with the key. Some versions can't be used any longer
   * without it.
   */
  async check(screen?: string) {
    const { code, data } = await http.get<AppUpdate | null>('/appmsg/getupdate', { platform: PLATFORM })
    if (code !== 0 || !data?.lastVersion) return
    if (compareVersions(await deviceUtil.getVersion(), data.lastVersion) >= 0) return
    const isForced = Number(data.forceUpdate) === 1
    const draw = () => <UpdateDialog desc={data.description} forceUpdate={isForced} url={data.url} />
    prompts.add(screen, draw, { zIndex: LEVEL, cantBackpress: isForced })
  },
}
