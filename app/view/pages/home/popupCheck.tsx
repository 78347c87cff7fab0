import { http } from '@/core/http/http'
import { promptQueue } from '@/core/overlay/promptQueue'
import type { Popup } from './homeTypes'
import { PopupView } from './PopupView'

export const popupCheck = {
  /** Asks the server for a current promotion. If there is one, shows it when the screen with this key is focused. */
  async check(screen?: string) {
    const { code, data } = await http.get<Popup[] | null>('/remind/getPopups')
    const popup = data?.[0]
    if (code === 0 && popup) promptQueue.add(screen, () => <PopupView image={popup.image} url={popup.url} />)
  },
}
