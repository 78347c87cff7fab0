import { act, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { LuckyWheel, type LuckyWheelHandle } from './LuckyWheel'

jest.mock('@/platform/nativeDriver', () => ({ supportsNativeDriver: false }))

beforeEach(() => jest.useFakeTimers())

test('stops at the segment of the result, wherever it stopped before', async () => {
  const wheel = createRef<LuckyWheelHandle>()
  render(<LuckyWheel ref={wheel} active text="" />)
  const spinTo = async (type: number) => {
    await act(() => Promise.all([wheel.current?.start(type), jest.advanceTimersByTimeAsync(3100)]))
    const { transform } = screen.getByTestId('wheel').props.style
    return Math.round(1440 - Number.parseFloat(transform[0].rotate))
  }
  const stops = [1, 5, 6, 11, 12, 4, 7, 10, 2, 9, 8, 13, 1]
  const angles: number[] = []
  for (const type of stops) angles.push(await spinTo(type))
  expect(angles).toEqual([0, 40, 80, 80, 80, 120, 160, 200, 240, 280, 320, 320, 0])
})
