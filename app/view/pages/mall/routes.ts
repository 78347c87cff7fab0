import { lazy, membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const mallRoutes = {
  recharge: membersOnly(lazy(() => import('./recharge/RechargeController').then((m) => m.RechargeController))),
  checkCoins: placeholder,
  mall: membersOnly(placeholder),
  duiba: membersOnly(placeholder),
  'mall/item': placeholder,
  'mall/order': placeholder,
  'mall/order/history': placeholder,
  'item/(:num)': placeholder,
  'groupbuy/(:num)': placeholder,
  'artifact/(:num)': placeholder,
}
