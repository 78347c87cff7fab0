/**
 * Who can log in through the simulated WeChat and QQ. The sample service knows them by these codes:
 * the first of each app belongs to one of its members, the second is new to it.
 */
export const simulatedUsers = {
  wechat: [
    { name: '小麦', code: 'wechat-001' },
    { name: '新朋友', code: 'wechat-002' },
  ],
  qq: [
    { name: '小麦', code: 'qq-001' },
    { name: '新朋友', code: 'qq-002' },
  ],
} as const
