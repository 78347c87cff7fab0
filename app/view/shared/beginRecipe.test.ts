import { type ApiResponse, http } from '@/core/http/http'
import { ContentType } from '@/core/router/getPageType'
import { format, SERVER_TIME } from '@/core/util/dates'
import { beginRecipe } from './beginRecipe'

test.each([
  ['one from before', -60_000, 0],
  ['the one that was asked for', 0, 5],
])('after a lost answer a blank recipe counts only when it is new: %s', async (_name, age, expected) => {
  const createTime = format(new Date(Date.now() + age), SERVER_TIME)
  jest.spyOn(http, 'post').mockResolvedValue({ msg: '' } as ApiResponse<never>)
  jest.spyOn(http, 'getOnTap').mockImplementation(async (path) => {
    const draft = { contentId: 5, type: ContentType.RECIPE, createTime }
    return { code: 0, msg: '', data: path === '/recipe/get' ? { recipe: {} } : [draft] } as never
  })
  expect(await beginRecipe()).toBe(expected)
})
