/**
 * The `code` of the error if the user cancels a WeChat payment or a request to a simulated app. Don't treat it as a
 * failure. Alipay reports `AlipayStatus.CANCELLED` instead.
 */
export const USER_CANCELLED_CODE = 'ERR_USER_CANCELLED'
