import { lazy, membersOnly } from '@/core/page/routerTable'

const mallHomePage = membersOnly(lazy(() => import('./home/MallHomeController').then((m) => m.MallHomeController)))

export const mallRoutes = {
  recharge: membersOnly(lazy(() => import('./recharge/RechargeController').then((m) => m.RechargeController))),
  checkCoins: membersOnly(lazy(() => import('./ledger/MulboLedgerController').then((m) => m.MulboLedgerController))),
  mall: mallHomePage,
  duiba: mallHomePage,
  'mall/item': lazy(() => import('./item/MallItemController').then((m) => m.MallItemController)),
  'mall/order': membersOnly(lazy(() => import('./order/MallOrderController').then((m) => m.MallOrderController))),
  'mall/order/history': membersOnly(
    lazy(() => import('./order/MallOrderHistoryController').then((m) => m.MallOrderHistoryController)),
  ),
  'item/(:num)': lazy(() => import('./promoted/promotedControllers').then((m) => m.ItemController)),
  'groupbuy/(:num)': lazy(() => import('./groupbuy/GroupbuyController').then((m) => m.GroupbuyController)),
  'artifact/(:num)': lazy(() => import('./promoted/promotedControllers').then((m) => m.ArtifactController)),
}
