import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { SevenSignPopup } from './SevenSignPopup'

test.each([
  [true, 1],
  [false, 0],
])(
  'if it closes while the last reward is being claimed, reports that all are claimed only if that succeeds: %s',
  async (isDone, times) => {
    const onAllDaysClaimed = jest.fn()
    const data = { isShow: true, todaySign: false, continueNum: 6, signPoint: [1, 1, 1, 1, 1, 1, 9], todayPoint: 9 }
    let answer = (_claimed: typeof data) => {}
    const sign = () => new Promise<typeof data>((resolve) => (answer = resolve))
    render(<SevenSignPopup data={data} sign={sign} onAllDaysClaimed={onAllDaysClaimed} />)

    fireEvent.press(screen.getByText('领取奖励'))
    fireEvent.press(screen.getAllByLabelText('关闭')[0])
    expect(onAllDaysClaimed).not.toHaveBeenCalled()
    await act(async () => answer(isDone ? { ...data, todaySign: true, continueNum: 7 } : data))
    expect(onAllDaysClaimed).toHaveBeenCalledTimes(times)
  },
)
