import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { TextInputPopupProps } from '@/components/ui/TextInputPopup'
import { page } from '@/core/page/page'
import { storage } from '@/platform/storage'
import { mockServer, Rejection } from '@/testing/mockServer'
import { WantLearnPrompt } from './WantLearnPrompt'

jest.mock('@/core/util/message')
jest.spyOn(page, 'checkLogin').mockImplementation((action) => {
  action?.({} as never)
  return true
})
const show = jest.spyOn(page, 'showView').mockReturnValue(1)

/** Opens the popup and submits the name of a course. Resolves to true if the popup stays open. */
async function wish(text: string) {
  fireEvent.press(await screen.findByText('点此告诉我们'))
  const popup = show.mock.lastCall?.[0].props as TextInputPopupProps
  return act(async () => (await popup.save(text)) === false)
}

test('keeps the popup open until the suggested course is sent, and allows one suggestion per day', async () => {
  const { requests, responses } = mockServer({ '/course/addWantLearn': new Rejection('太快了') })
  const onSuccess = jest.fn()
  render(<WantLearnPrompt onSuccess={onSuccess} />)
  expect(await wish('  ')).toBe(true)
  expect(requests).toEqual([])

  expect(await wish('可颂')).toBe(true)
  responses['/course/addWantLearn'] = null
  expect(await wish('可颂')).toBe(false)
  expect(await screen.findByText('你已提交想要学习的课程')).toBeVisible()
  expect(onSuccess).toHaveBeenCalledTimes(1)

  render(<WantLearnPrompt />)
  expect(await screen.findByText('你已提交想要学习的课程')).toBeVisible()
  const yesterday = Date.now() - 24 * 60 * 60 * 1000
  await storage.setItem('PQO_STORAGE_POST_WANT_LEARN_LASTTIME', String(yesterday))
  render(<WantLearnPrompt />)
  expect(await screen.findByText('点此告诉我们')).toBeVisible()
})
