/**
 * Users who can log in through the simulated WeChat and QQ. In the sample service, the first code of each app belongs
 * to an existing member, and the second one creates a new member.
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
