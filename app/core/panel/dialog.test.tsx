/*
 * Checks the functions of `dialog` through what the user sees. Every test renders the real
 * `Dialog` host, opens something through `dialog`, and then looks at the screen, at callbacks or
 * at mocks. Time is faked, so tips and slides move on only when a test advances the clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { shareSDK } from '@/core/share/shareSDK'
import { toast } from '@/platform/toast'
import { mockServer, Rejection } from '@/testing/mockServer'
import { dialog } from './dialog'

beforeEach(() => {
  jest.useFakeTimers()
  // Registers the host with `overlays`, which gives the opened views a place to appear.
  render(<Dialog ref={overlays.setHost} />)
})

test('message does nothing and skips its callback if the text is empty', () => {
  const after = jest.fn()
  dialog.message('', after)
  expect(toast.show).not.toHaveBeenCalled()
  expect(after).not.toHaveBeenCalled()
  dialog.message('已保存', after)
  expect(toast.show).toHaveBeenCalledWith('已保存')
  expect(after).toHaveBeenCalled()
})

test('input passes the typed text, or an empty string, to its callback and closes', () => {
  const onOk = jest.fn()
  act(() => dialog.input('名字', onOk))
  fireEvent.changeText(screen.getByDisplayValue(''), '戚风')
  fireEvent.press(screen.getByText('确定'))
  expect(onOk).toHaveBeenLastCalledWith('戚风')
  expect(screen.queryByText('名字')).toBeNull()

  // Opened again without typing: the callback gets an empty string, not undefined or the text from
  // before.
  act(() => dialog.input('名字', onOk))
  fireEvent.press(screen.getByText('确定'))
  expect(onOk).toHaveBeenLastCalledWith('')
})

test('a tip closes by itself, but a permission tip stays open until it is closed', () => {
  let node: number | undefined
  act(() => {
    dialog.openTopTip('操作成功')
    // This tip has no timer to remove it, so its node is kept to close it below.
    node = dialog.openTopTipPermission('权限申请说明')
  })
  expect(screen.getByText('操作成功')).toBeTruthy()
  act(() => jest.advanceTimersByTime(3000))
  expect(screen.queryByText('操作成功')).toBeNull()
  expect(screen.getByText('权限申请说明')).toBeTruthy()
  // `void` keeps the result of `hideView` from becoming the return value of the `act` callback.
  act(() => void dialog.hideView(node))
  expect(screen.queryByText('权限申请说明')).toBeNull()
})

// The last two columns tell whether `next` runs and whether the dialog to bind a phone appears. A
// refused request does neither.
test.each([
  ['continues if a phone number is bound', { isBindPhone: true }, true, false],
  ['asks the user to bind a phone number if there is none', {}, false, true],
  ['does nothing else if the request is refused', new Rejection(), false, false],
])('openCommentWarn %s', async (_phone, response, goesOn, asks) => {
  mockServer({ '/bind/getBriefCommunityBind': response })
  const next = jest.fn()
  await act(() => dialog.openCommentWarn(next))
  expect(next).toHaveBeenCalledTimes(goesOn ? 1 : 0)
  expect(screen.queryByText('去绑定手机') !== null).toBe(asks)
})

test('the share panel shares only once on a double tap, after it has slid out', () => {
  // Replaced, so that no real share starts.
  const share = jest.spyOn(shareSDK, 'share').mockResolvedValue()
  act(() => dialog.openShare())
  const button = screen.getByText('微信')
  fireEvent.press(button)
  fireEvent.press(button)
  // Both taps have only started the slide, which takes 300 ms. The action waits for its end.
  expect(share).not.toHaveBeenCalled()
  act(() => jest.advanceTimersByTime(1000))
  // A single entry, although the button was pressed twice.
  expect(share.mock.calls).toEqual([['wechat', 'program']])
  expect(screen.queryByText('分享至')).toBeNull()
})
