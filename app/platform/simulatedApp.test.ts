const loadWechat = () => (require('./wechat') as typeof import('./wechat')).wechat
const order = { prepayId: '1' } as Parameters<ReturnType<typeof loadWechat>['pay']>[0]

beforeEach(() => jest.resetModules())
afterEach(() => {
  delete process.env.EXPO_PUBLIC_HOST
  delete process.env.EXPO_PUBLIC_API_HOST
})

test('rejects payments if the native module is missing in a build for a real server', async () => {
  process.env.EXPO_PUBLIC_API_HOST = 'https://api.example.org'
  const wechat = loadWechat()
  await expect(wechat.pay(order)).rejects.toThrow('无法打开微信')
  expect(await wechat.isAppInstalled()).toBe(false)
})

test('reports a simulated payment to the sample service, also if that runs on another computer', async () => {
  process.env.EXPO_PUBLIC_HOST = 'http://192.168.0.5:4100'
  const wechat = loadWechat()
  const { simulatedAppDialog } = require('./simulatedAppDialog') as typeof import('./simulatedAppDialog')
  jest.spyOn(simulatedAppDialog, 'open').mockResolvedValue('支付')
  const fetch = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response())
  await wechat.pay(order)
  expect(fetch).toHaveBeenCalledWith('http://192.168.0.5:4100/payment/1', { method: 'POST' })
})
