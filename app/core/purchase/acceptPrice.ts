import { isAgreed } from '@/core/dialog/confirm'
import { message } from '@/core/util/message'

/**
 * Nobody pays another price than the one that they have read. Gives whether to go on: at once while the price is the
 * same, otherwise when the user has read the one of now and agrees. Who has left meanwhile is not asked.
 */
export async function acceptPrice(read: number | undefined, now: number | undefined, isOnTop: () => boolean) {
  const [former, price] = [read ?? 0, now ?? 0]
  if (former === price) return true
  if (!isOnTop()) return false
  // What costs nothing is taken in another way than what is paid. The page offers that by now.
  if (!former || !price) {
    message(price ? `现在的价格是 ${price}` : '现在不用付钱了')
    return false
  }
  return isAgreed(`价格从 ${former} 变成了 ${price}，还要购买吗？`, { title: '价格有变化', ok: '继续购买' })
}

interface Offer<Fields> {
  get(): Fields
  getRead(): Fields
  fetchOnTap(): Promise<boolean>
}

/**
 * The same for what coins pay for, which is loaded anew first:
 *
 *     if (!(await acceptLatestPrice(this, this.goods, (goods) => goods.get('point')))) return
 */
export async function acceptLatestPrice<Fields>(
  screen: { isOnTop(): boolean },
  offer: Offer<Fields>,
  getPrice: (record: Fields) => number | undefined,
) {
  const read = getPrice(offer.getRead()) ?? getPrice(offer.get())
  return (await offer.fetchOnTap()) && acceptPrice(read, getPrice(offer.get()), () => screen.isOnTop())
}
