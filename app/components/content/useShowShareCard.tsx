import { useRef } from 'react'
import { ShareCardPopup } from '@/components/ui/ShareCardPopup'
import type { ApiResponse } from '@/core/http/http'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'

/**
 * Returns a function that shows the share card: a picture about the page's content, created by the server. The card is
 * fetched only once.
 */
export function useShowShareCard(fetchCard: () => Promise<ApiResponse<string>>) {
  const card = useRef('')
  return async () => {
    if (!card.current) {
      const response = await page.loadBeforeOpening(fetchCard())
      if (!response) return
      if (response.code !== 0) return message(response.msg)
      card.current = response.data
    }
    page.showView(<ShareCardPopup image={card.current} />)
  }
}
