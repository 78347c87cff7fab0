import { http } from '@/core/http/http'
import { prompts } from '@/core/overlay/prompts'
import type { Popup } from './homeTypes'
import { PopupView } from './PopupView'

export const popupCheck = {
  /** Shows what the editors want everybody to see, in front of the screen with the key. */
  async check(screen?: string) {
    const { code, data } = await http.get<Popup[] | null>('/remind/getPopups')
    const popup = data?.[0]
    if (code === 0 && popup) prompts.add(screen, () => <PopupView image={popup.image} url={popup.url} />)
  },
}
