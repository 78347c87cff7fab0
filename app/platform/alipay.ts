import { requireOptionalNativeModule } from 'expo'
import { createSimulatedApp } from './simulatedApp'
import { USER_CANCELLED_CODE } from './userCancelled'

interface Alipay {
  /** Opens Alipay, and resolves when the user returns from it. If nothing was paid, `memo` is the reason as a text. */
  pay(order: { orderString: string }): Promise<{ resultStatus: string | number; memo?: string }>
}

export const AlipayStatus = { PAID: 9000, FAILED: 4000, CANCELLED: 6001 } as const

const simulatedApp = createSimulatedApp('支付宝')

export const alipay: Alipay = requireOptionalNativeModule<Alipay>('AlipayModule') ?? {
  pay: ({ orderString }) =>
    simulatedApp.pay(/out_trade_no=([^&]+)/.exec(orderString)?.[1]).then(
      () => ({ resultStatus: AlipayStatus.PAID }),
      ({ code, message }) => ({
        resultStatus: code === USER_CANCELLED_CODE ? AlipayStatus.CANCELLED : AlipayStatus.FAILED,
        memo: message,
      }),
    ),
}
