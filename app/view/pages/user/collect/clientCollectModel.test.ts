import type { CollectType } from '@/components/content/CollectTypes'
import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { clientCollectModel } from './clientCollectModel'

const menu = { contentId: 1, type: 15 }
const collection = { contentId: 3, type: 13 }
const answer = { contentId: 4, type: 7 }

test.each<[CollectType, string, unknown, string]>([
  ['recipe', '/collect/11', { data: [menu] }, '/collection/1/recipe'],
  ['recipe', '/collect/11?activityId=9', [menu], '/collection/1/recipe?activityId=9'],
  ['lesson', '/collect/11', [{ contentId: 2, courseId: 502 }], '/lesson?contentId=502'],
  ['collection', '/collect/11', { cookClient: { collectCollection: { data: [collection] } } }, '/collection/3'],
  ['question', '/collect/11', { cookClient: { collectQuestion: { data: [answer] } } }, '/answer/4'],
  ['article', '/collect/11', [{ contentId: 5, contentType: 1 }], '/article/5'],
  ['article', '/collect/11', [{ contentId: 6, courseId: 506, contentType: 16 }], '/newbie/video?contentId=506'],
])('the %s list of %s turns the response %j into a link to %s', async (kind, __url, data, link) => {
  jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data } as never)
  const model = createModel(clientCollectModel, { __url, __update: jest.fn() })
  await model.fetch(kind)
  expect(model.lists[kind].get().get('data').first()?.toJS()).toMatchObject({ link })
})
