import { type ApiResponse, http } from '@/core/http/http'
import { recipeMenuModel } from './recipeMenuModel'

jest.mock('@/core/util/message')

test.each([
  ['removes', '早餐'],
  ['keeps', '早餐 '],
])('finds a list whose response was lost if the server %s the space after the title', async (_name, coverTitle) => {
  const post = jest.spyOn(http, 'post').mockClear()
  post.mockResolvedValue({ msg: '' } as ApiResponse<never>)
  const menu = { contentId: 7, coverTitle, totalNum: 0 }
  jest.spyOn(http, 'getOnTap').mockResolvedValue({ code: 0, msg: '', data: { data: [menu], count: 1 } } as never)
  expect(await new recipeMenuModel().addMenu({ title: '早餐 ', introduce: '' })).toBe(7)
  expect(post).toHaveBeenCalledTimes(1)
})

test('after a lost response, creates the user’s first list again if the server sends no lists', async () => {
  const post = jest.spyOn(http, 'post').mockResolvedValue({ msg: '' } as ApiResponse<never>)
  jest.spyOn(http, 'getOnTap').mockResolvedValue({ code: 0, msg: '', data: { count: 0 } })
  const add = () => new recipeMenuModel().addMenu({ title: '早餐', introduce: '' })
  expect(await add()).toBeUndefined()
  post.mockResolvedValue({ code: 0, msg: '', data: 8 })
  expect(await add()).toBe(8)
})
