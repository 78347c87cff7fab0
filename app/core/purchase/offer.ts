import { isAgreed } from '@/core/dialog/confirm'
import { message } from '@/core/util/message'

/** What the user reads before they pay. */
export interface Offer {
  price?: number
  /** What else it says, each part under the name that the user knows: `{ 收货地址: '…' }`. */
  details?: Record<string, string>
  /** Tells the user why it is not to be had. */
  obstacle?: string
}

/** What the user has yet to agree to. Nobody minds that something has become free. */
function changesSince(read: Offer, { price, details = {} }: Offer) {
  const changes = Object.entries(details).filter(([name, value]) => value !== read.details?.[name])
  return [
    ...(price && price !== read.price ? [`价格从 ${read.price} 变成了 ${price}`] : []),
    ...changes.map(([name, value]) => `${name}变成了 ${value}`),
  ]
}

/**
 * Who pays has agreed to what a page or a question has shown them, and that may be out of date by now. So the offer is
 * loaded anew, and the user is asked about what differs, until they have agreed to what holds. Gives that, or nothing
 * when nothing may be paid: `load` has got no answer, it is not to be had any more, or the user has declined or left.
 */
export async function agreeOn<Latest extends Offer>(
  read: Offer,
  load: () => Promise<Latest | undefined>,
  isOnTop: () => boolean,
): Promise<Latest | undefined> {
  const now = await load()
  if (!now) return
  if (now.obstacle) return void message(now.obstacle)
  const changes = changesSince(read, now)
  if (!changes.length) return now
  if (!isOnTop()) return
  // Who wanted it for nothing has chosen no way to pay. The page offers that by now.
  if (!read.price && now.price) return void message(`现在的价格是 ${now.price}`)
  const question = `${changes.join('，\n')}，还要购买吗？`
  const agrees = await isAgreed(question, { title: '请再确认一下', ok: '继续购买' })
  return agrees ? agreeOn(now, load, isOnTop) : undefined
}
