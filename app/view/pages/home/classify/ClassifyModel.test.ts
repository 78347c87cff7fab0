import { responseCache } from '@/core/util/responseCache'
import { mockServer } from '@/testing/mockServer'
import { ClassifyModel } from './ClassifyModel'

test('does not replace categories from the server with cached ones that are read later', async () => {
  let read = (_: unknown[]) => {}
  const stored = new Promise<unknown[]>((resolve) => {
    read = resolve
  })
  jest.spyOn(responseCache, 'get').mockReturnValue(stored as never)
  const fresh = { classifyId: 2, name: '面包', image: '', list: [] }
  mockServer({ '/classify/get': { classify: [fresh] }, '/classify/getRecommend': {} })

  const model = new ClassifyModel({ change() {} })
  await model.fetch()
  read(['old'])
  await stored
  expect(model).toMatchObject({ categories: { data: [fresh], recommend: ['old'] }, loading: { hasFailed: true } })
})

test('leaves out categories and groups whose list is missing, and keeps the others', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  const whole = { classifyId: 2, name: '面包', image: '', list: [] }
  const group = { classifyRecommendClassifyId: 7, name: '应季', type: 2, images: [] }
  mockServer({
    '/classify/get': { classify: [{ classifyId: 1 }, whole] },
    '/classify/getRecommend': [{ type: 2 }, group],
  })
  const model = new ClassifyModel({ change() {} })
  await model.fetch()
  const { data, recommend } = model.categories
  expect([data, recommend]).toEqual([[whole], [{ classifyId: 7, name: '应季', type: 2, list: [] }]])
})

test('opens without recommended groups if the server sends null because there are none', async () => {
  mockServer({ '/classify/get': { classify: [] } })
  const model = new ClassifyModel({ change() {} })
  await model.fetch()
  expect(model).toMatchObject({ categories: { recommend: [] }, loading: { hasFailed: false } })
})
