import { AlertView } from '@/core/dialog/AlertView'
import { message } from '@/core/dialog/message'
import { overlays } from '@/core/overlay/overlays'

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
  return new Promise<boolean>((resolve) => {
    const buttons = [{ text: '取消' }, { text: '继续购买', onPress: () => resolve(true) }]
    const text = `价格从 ${former} 变成了 ${price}，还要购买吗？`
    overlays.showView({
      view: <AlertView title="价格有变化" text={text} buttons={buttons} onHide={() => resolve(false)} />,
    })
  })
}
