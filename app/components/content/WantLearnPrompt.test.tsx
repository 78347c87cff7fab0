import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { AlertViewProps } from '@/core/dialog/AlertView'
import { http } from '@/core/http/http'
import { page } from '@/core/page/page'
import { storage } from '@/platform/storage'
import { WantLearnPrompt } from './WantLearnPrompt'

jest.mock('@/core/dialog/message')
jest.spyOn(page, 'checkLogin').mockImplementation((action) => {
  action?.({} as never)
  return true
})
const show = jest.spyOn(page, 'showView').mockReturnValue(1)
const post = jest.spyOn(http, 'post')

/** Opens the prompt and gives what it is drawn with. */
async function ask() {
  fireEvent.press(await screen.findByText('点此告诉我们'))
  return show.mock.lastCall?.[0].props as AlertViewProps
}
const submit = ({ buttons }: AlertViewProps, wish: string) => act(async () => buttons[1].onPress?.(wish))

test('a wish is kept until it is sent, and then there is one for each day', async () => {
  const onSuccess = jest.fn()
  render(<WantLearnPrompt onSuccess={onSuccess} />)
  await submit(await ask(), '  ')
  expect(post).not.toHaveBeenCalled()

  post.mockResolvedValueOnce({ code: 1, msg: '太快了' })
  await submit(await ask(), '可颂')
  const prompt = await ask()
  expect(prompt.defaultValue).toBe('可颂')

  post.mockResolvedValueOnce({ code: 0, msg: '', data: null })
  await submit(prompt, '可颂')
  expect(await screen.findByText('你已提交想要学习的课程')).toBeVisible()
  expect(onSuccess).toHaveBeenCalledTimes(1)

  render(<WantLearnPrompt />)
  expect(await screen.findByText('你已提交想要学习的课程')).toBeVisible()
  const yesterday = Date.now() - 24 * 60 * 60 * 1000
  await storage.setItem('PQO_STORAGE_POST_WANT_LEARN_LASTTIME', String(yesterday))
  render(<WantLearnPrompt />)
  expect(await screen.findByText('点此告诉我们')).toBeVisible()
})
