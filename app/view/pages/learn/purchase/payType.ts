import { storage } from '@/platform/storage'
import type { PayType } from '@/view/shared/lessonModel'

const STORAGE_KEY = 'pqo_cart_last_paytype'
const validPayTypes: PayType[] = ['wechat', 'ali', 'pqo']

export async function loadLastPayType(): Promise<PayType> {
  const stored = await storage.getItem(STORAGE_KEY).catch(() => null)
  return validPayTypes.find((payType) => payType === stored) ?? 'wechat'
}

export const savePayType = (payType: PayType) => storage.setItem(STORAGE_KEY, payType).catch(console.warn)
