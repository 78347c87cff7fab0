afterEach(() => {
  delete process.env.EXPO_PUBLIC_API_HOST
})

test('rejects payments if the native module is missing in a build for a real server', async () => {
  process.env.EXPO_PUBLIC_API_HOST = 'https://api.example.org'
  const { wechat } = require('./wechat') as typeof import('./wechat')
  await expect(wechat.pay({ prepayId: '1' } as Parameters<typeof wechat.pay>[0])).rejects.toThrow('无法打开微信')
  expect(await wechat.isAppInstalled()).toBe(false)
})
