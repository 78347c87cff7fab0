import { deviceUtil } from '@/core/device/deviceUtil'
import { http } from '@/core/http/http'
import { page } from '@/core/page/page'
import { compareVersions } from '@/core/util/compareVersions'
import type { AppUpdate } from './homeTypes'
import { UpdateDialog } from './UpdateDialog'

const ANDROID = 2
/** Above whatever else opens at the start. */
const LEVEL = 9

export const updateCheck = {
  /** Offers the newest version of the app. Some versions can't be used any longer without it. */
  async check() {
    const { code, data } = await http.get<AppUpdate | null>('/appmsg/getupdate', { platform: ANDROID })
    if (code !== 0 || !data?.lastVersion) return
    if (compareVersions(await deviceUtil.getVersion(), data.lastVersion) >= 0) return
    const isForced = Number(data.forceUpdate) === 1
    const dialog = <UpdateDialog desc={data.description} forceUpdate={isForced} url={data.url} />
    page.showView(dialog, false, LEVEL, undefined, false, isForced)
  },
}
