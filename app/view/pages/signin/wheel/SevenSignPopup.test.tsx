import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ratePrompt } from '@/core/push/ratePrompt'
import { SevenSignPopup } from './SevenSignPopup'

test.each([
  [true, 1],
  [false, 0],
])('who closes it while the seventh day is being claimed (%s) is asked how the app is liked', async (isDone, times) => {
  const rate = jest.spyOn(ratePrompt, 'rate').mockClear().mockResolvedValue()
  const data = { isShow: true, todaySign: false, continueNum: 6, signPoint: [1, 1, 1, 1, 1, 1, 9], todayPoint: 9 }
  let answer = (_isDone: boolean) => {}
  const sign = () => new Promise<boolean>((resolve) => (answer = resolve))
  render(<SevenSignPopup data={data} sign={sign} />)

  fireEvent.press(screen.getByText('领取奖励'))
  fireEvent.press(screen.getAllByLabelText('关闭')[0])
  expect(rate).not.toHaveBeenCalled()
  await act(async () => answer(isDone))
  expect(rate).toHaveBeenCalledTimes(times)
})
