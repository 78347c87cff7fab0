import { http } from '@/core/http/http'
import { page } from '@/core/page/page'
import type { Popup } from './homeTypes'
import { PopupView } from './PopupView'

export const popupCheck = {
  /** Shows what the editors want everybody to see, if there is anything. */
  async check() {
    const { code, data } = await http.get<Popup[] | null>('/remind/getPopups')
    const popup = code === 0 && data?.[0]
    if (popup) page.showView(<PopupView image={popup.image} url={popup.url} />)
  },
}
