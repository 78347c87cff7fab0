import { useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import { message } from '@/core/dialog/message'
import { type ControllerMembers, slot } from '@/core/framework/createClass'
import { onUserLeave } from '@/core/session/userState'
import type { Payment } from './payBridge'

/** Some payment apps never answer. After the user's return they have this long. */
const ANSWER_TIME = 5000

interface Purchase {
  /** Names what is bought among everything on sale, such as "course 501". */
  item: string
  /** Asks the service whether the user owns it. Nothing when there was no answer, of which the user has read. */
  isOwned(): Promise<boolean | undefined>
  /**
   * Sends the order. Gives the payment that is left to do (see `payBridge`), or true when the order was all, as with
   * coins or for free. Anything else is a refusal, of which the user has read.
   */
  order(): Promise<Payment | boolean | undefined>
  /** Runs once, as soon as the user owns it. That may be after the purchase has ended, and on any screen. */
  onOwned?(): void
}

type Stage = 'underway' | 'bought'

/** The purchases of the user. One that ends after its user has left writes into a ledger that nobody reads. */
let ledger = new Map<string, Stage>()
const listeners = new Set<() => void>()

function announce() {
  for (const listener of listeners) listener()
}

onUserLeave(() => {
  ledger = new Map()
  announce()
})

/**
 * Buys something, one purchase of it at a time, whatever screen asks. The service is asked before each payment and
 * after each that failed, so nobody pays for what they own. Settles when another try may begin.
 *
 *     buy({ item: 'guide', isOwned, order: payBridge.wechat('/course/buyNewbieGuideCourse'), onOwned })
 */
export async function buy({ item, isOwned, order, onOwned }: Purchase) {
  const entries = ledger
  const isOver = () => entries !== ledger || entries.get(item) === 'bought'
  const own = () => {
    if (isOver()) return
    entries.set(item, 'bought')
    announce()
    onOwned?.()
  }

  if (entries.get(item) === 'underway') return
  if (entries.get(item) === 'bought') {
    onOwned?.()
    return
  }
  entries.set(item, 'underway')
  announce()
  try {
    const isHeld = await isOwned()
    if (isHeld) own()
    if (isHeld === undefined || isOver()) return
    const payment = await order()
    // The payment of an earlier try may have come through by now.
    if (isOver()) return
    if (payment === true) own()
    else if (payment) await settle(payment, own)
    if (!isOver() && (await isOwned())) own()
  } finally {
    if (entries.get(item) === 'underway') entries.delete(item)
    announce()
  }
}

/** Waits for the payment app as long as that makes sense. What it tells later still counts. */
const settle = (payment: Payment, own: () => void) =>
  new Promise<void>((resolve) => {
    let timer: ReturnType<typeof setTimeout>
    const returning = AppState.addEventListener('change', (state) => {
      clearTimeout(timer)
      if (state === 'active') timer = setTimeout(end, ANSWER_TIME)
    })
    const end = () => {
      clearTimeout(timer)
      returning.remove()
      resolve()
    }
    payment()
      .then(
        (isPaid) => isPaid && own(),
        (error) => message(error.message || '支付失败，请重试'),
      )
      .finally(end)
  })

/** Whether the user has bought it in this run of the app. The service's own records may say so much later. */
export const isBought = (item: string) => ledger.get(item) === 'bought'

/** Hears when any purchase begins or ends. Gives what ends that. */
export function onPurchase(listener: () => void) {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

/** For `uses` of a controller: its screen is drawn again when any purchase begins or ends. */
export const followsPurchases = {
  endPurchases: slot<() => void>(),
  initialize(this: ControllerMembers & { endPurchases: () => void }) {
    this.endPurchases = onPurchase(() => this.__update())
  },
  onDestroy(this: { endPurchases: () => void }) {
    this.endPurchases()
  },
}

/** Redraws the component when a purchase of the item begins or ends, on whatever screen that is. */
export function usePurchase(item: string) {
  const stage = useSyncExternalStore(onPurchase, () => ledger.get(item))
  return { isBuying: stage === 'underway', isBought: stage === 'bought' }
}
