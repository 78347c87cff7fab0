import { requireOptionalNativeModule } from 'expo'
import { simulatedApp } from './simulatedApp'
import { USER_CANCELLED } from './userCancelled'

interface Alipay {
  /** Settles when the user is back. `memo` tells in words why nothing was paid. */
  pay(order: { orderString: string }): Promise<{ resultStatus: string | number; memo?: string }>
}

export const AlipayStatus = { PAID: 9000, FAILED: 4000, CANCELLED: 6001 } as const

const app = simulatedApp('支付宝')

export const alipay: Alipay = requireOptionalNativeModule<Alipay>('AlipayModule') ?? {
  pay: ({ orderString }) =>
    app.pay(/out_trade_no=([^&]+)/.exec(orderString)?.[1]).then(
      () => ({ resultStatus: AlipayStatus.PAID }),
      ({ code, message }) => ({
        resultStatus: code === USER_CANCELLED ? AlipayStatus.CANCELLED : AlipayStatus.FAILED,
        memo: message,
      }),
    ),
}
