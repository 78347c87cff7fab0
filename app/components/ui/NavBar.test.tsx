import { fireEvent, render, screen } from '@testing-library/react-native'
import { page } from '@/core/page/page'
import { NavBar } from './NavBar'
import { TitleBarButton } from './TitleBarButton'

const back = jest.spyOn(page, 'back').mockResolvedValue(true)

beforeEach(() => {
  jest.useFakeTimers()
  back.mockClear()
})

test('a button without onPress goes back one page', () => {
  const finish = jest.fn()
  render(<NavBar title="设置" left={{ title: '取消' }} right={{ title: '完成', onPress: finish }} />)
  fireEvent.press(screen.getByText('完成'))
  expect(finish).toHaveBeenCalledTimes(1)
  expect(back).not.toHaveBeenCalled()
  fireEvent.press(screen.getByText('取消'))
  expect(back).toHaveBeenCalledTimes(1)
})

test('a title bar button ignores the second tap of a double tap, even if it re-renders in between', () => {
  const skip = jest.fn()
  const button = () => <TitleBarButton title="跳过" onPress={() => skip()} />
  render(button())
  fireEvent.press(screen.getByText('跳过'))
  screen.rerender(button())
  jest.advanceTimersByTime(200)
  fireEvent.press(screen.getByText('跳过'))
  expect(skip).toHaveBeenCalledTimes(1)
  jest.advanceTimersByTime(400)
  // The phone's clock may be set back meanwhile.
  jest.setSystemTime(Date.now() - 3_600_000)
  fireEvent.press(screen.getByText('跳过'))
  expect(skip).toHaveBeenCalledTimes(2)
})
