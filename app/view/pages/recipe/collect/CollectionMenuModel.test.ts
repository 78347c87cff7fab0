import { dataHttp } from '@/core/http/dataHttp'
import { CollectionMenuModel } from './CollectionMenuModel'

test('a list that has moved to the next page meanwhile is there once', async () => {
  const pages = [
    [1, 2],
    [2, 3],
  ]
  jest.spyOn(dataHttp, 'get').mockImplementation(async () => ({
    data: pages.shift()?.map((contentId) => ({ contentId })),
    count: 4,
  }))
  const model = new CollectionMenuModel({ change() {} }, '5')
  await model.fetch()
  await model.fetchMore()
  expect(model.list.data.map(({ contentId }) => contentId)).toEqual([1, 2, 3])
})
