import { deviceUtil } from '@/core/device/deviceUtil'
import { http } from '@/core/http/http'
import { promptQueue } from '@/core/overlay/promptQueue'
import { compareVersions } from '@/core/util/compareVersions'
import { PLATFORM_CODE } from '@/platform/system'
import type { AppUpdate } from './homeTypes'
import { UpdateDialog } from './UpdateDialog'

/** The `zIndex` of the dialog. It's high enough to cover the tips that may also appear when the app starts. */
const DIALOG_Z_INDEX = 9

export const updateCheck = {
  /**
   * Asks the server for the newest version of the app. If the installed one is older, offers the update when the screen
   * with this key is focused. If the server forces the update, the dialog can't be closed without closing the app.
   */
  async check(screen?: string) {
    const { code, data } = await http.get<AppUpdate | null>('/appmsg/getupdate', { platform: PLATFORM_CODE })
    if (code !== 0 || !data?.lastVersion) return
    if (compareVersions(await deviceUtil.getVersion(), data.lastVersion) >= 0) return
    const isForced = data.forceUpdate === 1
    const renderDialog = () => <UpdateDialog desc={data.description} forceUpdate={isForced} url={data.url} />
    promptQueue.add(screen, renderDialog, { zIndex: DIALOG_Z_INDEX, cantBackpress: isForced })
  },
}
