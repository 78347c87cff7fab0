import { page } from '@/core/page/page'

/** Back to the screen that led to the login, or to the first one where none did. */
export const returnFromLogin = () =>
  page.backToMark((isFound) => {
    if (!isFound) page.backToTop()
  })
