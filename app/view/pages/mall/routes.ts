import { placeholder } from '@/view/placeholder'

export const mallRoutes = {
  recharge: placeholder,
  checkCoins: placeholder,
  mall: placeholder,
  duiba: placeholder,
  'mall/item': placeholder,
  'mall/order': placeholder,
  'mall/order/history': placeholder,
  'item/(:num)': placeholder,
  'groupbuy/(:num)': placeholder,
  'artifact/(:num)': placeholder,
}
