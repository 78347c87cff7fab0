import { membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const mallRoutes = {
  recharge: membersOnly(placeholder),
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
