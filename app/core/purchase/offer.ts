import { askForConfirmation } from '@/core/dialog/confirm'
import { message } from '@/core/util/message'

/** The price and terms of an item, as the user sees them before paying. */
export interface Offer {
  price?: number
  /** Other terms by their label on the screen, such as `{ 收货地址: '…' }` for the delivery address. */
  details?: Record<string, string>
  /** Message that tells the user why the item can't be bought, if that's so. */
  obstacle?: string
}

/** Returns a text for each change to which the user has to agree. A price that has dropped to 0 needs no agreement. */
function describeChanges(seenOffer: Offer, { price, details = {} }: Offer) {
  const changes = Object.entries(details).filter(([name, value]) => value !== seenOffer.details?.[name])
  return [
    ...(price && price !== seenOffer.price ? [`价格从 ${seenOffer.price} 变成了 ${price}`] : []),
    ...changes.map(([name, value]) => `${name}变成了 ${value}`),
  ]
}

/**
 * Loads the current offer before a payment, since the one that the user has seen may be out of date. If the price or
 * the terms have changed, asks the user to agree, and checks again afterwards. Resolves to the offer to which the user
 * has agreed. Resolves to undefined if the purchase has to stop: the offer can't be loaded, the item can't be bought
 * any more, or the user has declined or left the page.
 */
export async function confirmLatestOffer<Latest extends Offer>(
  seenOffer: Offer,
  load: () => Promise<Latest | undefined>,
  isOnTop: () => boolean,
): Promise<Latest | undefined> {
  const now = await load()
  if (!now) return
  if (now.obstacle) return void message(now.obstacle)
  const changes = describeChanges(seenOffer, now)
  if (!changes.length) return now
  if (!isOnTop()) return
  // The item was free, so the user hasn't chosen a way to pay. The page has been updated by now and lets them choose.
  if (!seenOffer.price && now.price) return void message(`现在的价格是 ${now.price}`)
  const question = `${changes.join('，\n')}，还要购买吗？`
  const agrees = await askForConfirmation(question, { title: '请再确认一下', ok: '继续购买' })
  return agrees ? confirmLatestOffer(now, load, isOnTop) : undefined
}
