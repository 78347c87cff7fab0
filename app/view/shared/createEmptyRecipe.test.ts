import { type ApiResponse, http } from '@/core/http/http'
import { ContentType } from '@/core/router/getPageType'
import { format, SERVER_TIME_FORMAT } from '@/core/util/dates'
import { createEmptyRecipe } from './createEmptyRecipe'

test.each([
  ['an older one is ignored', -60_000, 0],
  ['a new one is used', 0, 5],
])('looks for an empty recipe if the response was lost: %s', async (_name, age, expected) => {
  const createTime = format(new Date(Date.now() + age), SERVER_TIME_FORMAT)
  jest.spyOn(http, 'post').mockResolvedValue({ msg: '' } as ApiResponse<never>)
  jest.spyOn(http, 'getOnTap').mockImplementation(async (path) => {
    const draft = { contentId: 5, type: ContentType.RECIPE, createTime }
    return { code: 0, msg: '', data: path === '/recipe/get' ? { recipe: {} } : [draft] } as never
  })
  expect(await createEmptyRecipe()).toBe(expected)
})
