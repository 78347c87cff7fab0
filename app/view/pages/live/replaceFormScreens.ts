import type { NavigationRoute } from '@/core/navigation/rootNavigator'
import { page } from '@/core/page/page'
import type { Address } from '@/core/router/address'

/**
 * Closes all screens of a form after it was published. If one of them is focused, it's replaced with the page at
 * `address`.
 */
export async function replaceFormScreens<A extends string>(
  isForm: (route: NavigationRoute) => boolean,
  address: Address<A>,
) {
  const front = page.getCurrentRoutes().at(-1)
  page.closeAll((route) => isForm(route) && route.key !== front?.key)
  if (front && isForm(front)) await page.replaceCurrent(address)
}
