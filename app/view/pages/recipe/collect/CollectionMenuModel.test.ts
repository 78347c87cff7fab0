import { http } from '@/core/http/http'
import { CollectionMenuModel } from './CollectionMenuModel'

test('a list that has moved to the next page meanwhile is there once', async () => {
  const pages = [
    [1, 2],
    [2, 3],
  ]
  jest.spyOn(http, 'get').mockImplementation(async () => {
    const data = pages.shift()?.map((contentId) => ({ contentId }))
    return { code: 0, msg: '', data: { data, count: 4 } } as never
  })
  const model = new CollectionMenuModel({ change() {} }, '5')
  await model.fetch()
  await model.fetchMore()
  expect(model.list.data.map(({ contentId }) => contentId)).toEqual([1, 2, 3])
})
