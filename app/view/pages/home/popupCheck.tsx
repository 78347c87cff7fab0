import { http } from '@/core/http/http'
import { page } from '@/core/page/page'
import type { Popup } from './homeTypes'
import { PopupView } from './PopupView'

let popup: Popup | undefined
let fetched: Promise<void> | undefined

async function fetchPopup() {
  const { code, data } = await http.get<Popup[] | null>('/remind/getPopups')
  if (code === 0) popup = data?.[0]
}

export const popupCheck = {
  /** Shows what the editors want everybody to see: once a start, and not before the home page is in front. */
  async check(isHomeInFront: () => boolean) {
    fetched ??= fetchPopup()
    await fetched
    if (!popup || !isHomeInFront()) return
    page.showView(<PopupView image={popup.image} url={popup.url} />)
    popup = undefined
  },
}
