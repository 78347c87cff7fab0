/**
 * The `code` of the error with which `wechat.pay` rejects if the user cancels the payment. Alipay reports
 * `AlipayStatus.CANCELLED` instead.
 */
export const USER_CANCELLED_CODE = 'ERR_USER_CANCELLED'
