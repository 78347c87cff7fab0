import { addModels } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { IndexController } from './IndexController'

test.each([{}, { clientId: '5' }])(
  'does not reload the content above the feed if the user soon returns: %j',
  async (client) => {
    jest.useFakeTimers()
    const responses: Record<string, object> = { '/login/islogin': client, '/v2/index/get': { isNewbie: 2 } }
    const get = jest
      .spyOn(http, 'get')
      .mockClear()
      .mockImplementation(async (path) => ({ code: 0, msg: '', data: (responses[path] ?? []) as never }))
    const home = Object.assign(new IndexController(), { __url: '/', __update() {} })
    addModels(home)
    for (let visit = 0; visit < 2; visit++) {
      home.onShow()
      await jest.advanceTimersByTimeAsync(1000)
    }
    expect(get.mock.calls.filter(([path]) => path === '/v2/index/get')).toHaveLength(1)
  },
)
