import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from '@/core/style/Text'
import { RefreshControl } from '@/platform/RefreshControl'
import { LongList } from './LongList'

beforeEach(() => jest.useFakeTimers())

const after = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
const renderItem = ({ item }: { item: string }) => <Text>{item}</Text>

test.each([
  ['that is quick', 1000, () => Promise.resolve()],
  ['that fails late', 4000, () => new Promise((_, reject) => setTimeout(reject, 4000))],
  ['that never ends', 10_000, () => new Promise(() => {})],
])('a refresh %s shows the spinner for %i ms', async (_, duration, onTop) => {
  render(<LongList data={{ data: ['曲奇'] }} renderItem={renderItem} onTop={onTop} />)
  const control = () => screen.UNSAFE_getByType(RefreshControl).props
  act(() => void control().onRefresh())
  await after(duration - 1)
  expect(control().refreshing).toBe(true)
  await after(1)
  expect(control().refreshing).toBe(false)
})

test('loads the next page only if there is one', async () => {
  const onBottom = jest.fn()
  const list = (hasMore: boolean) => (
    <LongList data={{ data: ['曲奇'], hasMore }} renderItem={renderItem} onBottom={onBottom} />
  )
  const { rerender } = render(list(true))
  const reachEnd = () => fireEvent(screen.getByText('曲奇'), 'endReached')
  reachEnd()
  await after(500)
  expect(onBottom).toHaveBeenCalledTimes(1)
  reachEnd()
  rerender(list(false))
  await after(500)
  expect(onBottom).toHaveBeenCalledTimes(1)
})
