import { storage } from '@/platform/storage'
import type { PayType } from '@/view/shared/lessonModel'

const KEY = 'pqo_cart_last_paytype'
const payTypes: PayType[] = ['wechat', 'ali', 'pqo']

/** What the user has paid with last. */
export async function loadPayType(): Promise<PayType> {
  const stored = await storage.getItem(KEY).catch(() => null)
  return payTypes.find((payType) => payType === stored) ?? 'wechat'
}

export const savePayType = (payType: PayType) => storage.setItem(KEY, payType).catch(console.warn)
