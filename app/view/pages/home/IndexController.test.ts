import { addModels } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { IndexController } from './IndexController'

test.each([{}, { clientId: '5' }])(
  'does not reload the content above the feed if the user soon returns: %j',
  async (client) => {
    jest.useFakeTimers()
    const { requests } = mockServer({ '/login/islogin': client, '/v2/index/get': { isNewbie: 2 } })
    const home = Object.assign(new IndexController(), { __url: '/', __update() {} })
    addModels(home)
    for (let visit = 0; visit < 2; visit++) {
      home.onShow()
      await jest.advanceTimersByTimeAsync(1000)
    }
    expect(requests.filter(([path]) => path === '/v2/index/get')).toHaveLength(1)
  },
)
