import { BusinessError } from '@/core/errors/BusinessError'
import { dataHttp } from '@/core/http/dataHttp'
import { adHubModel } from './adHubModel'

const get = jest.spyOn(dataHttp, 'get')

function createModel() {
  const model = new adHubModel()
  model.change = jest.fn()
  return model
}

test('a place is asked for once for all screens, or again by force', async () => {
  get.mockResolvedValue({ type: 8, content: '/live' })
  await createModel().fetch(1)
  const ad = await createModel().fetch(1)
  expect(ad.get('content')).toBe('/live')
  expect(get).toHaveBeenCalledTimes(1)
  await createModel().fetch(1, true)
  expect(get).toHaveBeenCalledTimes(2)
})

test('a place that the service refuses stays empty', async () => {
  get.mockRejectedValue(new BusinessError('休息一下', 1))
  const model = createModel()
  await expect(model.fetch(4)).rejects.toThrow('休息一下')
  expect(model.get(4)).toBeUndefined()
})
