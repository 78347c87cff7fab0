import { type ApiResponse, http } from '@/core/http/http'
import { recipeMenuModel } from './recipeMenuModel'

jest.mock('@/core/util/message')

test('finds a list whose response was lost, although the server has removed the space after its title', async () => {
  const post = jest.spyOn(http, 'post').mockResolvedValue({ msg: '' } as ApiResponse<never>)
  const menu = { contentId: 7, coverTitle: '早餐', totalNum: 0 }
  jest.spyOn(http, 'getOnTap').mockResolvedValue({ code: 0, msg: '', data: { data: [menu], count: 1 } } as never)
  expect(await new recipeMenuModel().addMenu({ title: '早餐 ', introduce: '' })).toBe(7)
  expect(post).toHaveBeenCalledTimes(1)
})
