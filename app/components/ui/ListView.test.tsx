import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { List } from 'immutable'
import { View } from 'react-native'
import { Text } from '@/core/style/Text'
import { delay } from '@/core/util/delay'
import { toImmutable } from '@/core/util/immutable'
import { RefreshControl } from '@/platform/RefreshControl'
import { type ListCellProps, ListView, type ListViewProps } from './ListView'

beforeEach(() => jest.useFakeTimers())

const row = (key: number, title = `第${key}行`) => toImmutable({ key, title })
type Row = ReturnType<typeof row>
const rows = List([row(1), row(2)])

const drawn = jest.fn()
const Cell = ({ data, index, action }: ListCellProps<Row, ((index: number) => void) | undefined>) => {
  drawn(index)
  return <Text onPress={() => action?.(index)}>{data.get('title')}</Text>
}

type Props = Partial<ListViewProps<Row, (index: number) => void, { mark?: string }>>
const list = (props: Props) => <ListView testID="list" itemsData={rows} cell={Cell} {...props} />
const after = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
const reachEnd = () => fireEvent(screen.getByTestId('list'), 'endReached')
const refreshControl = () => screen.UNSAFE_getByType(RefreshControl).props
const pull = () => act(() => void refreshControl().onRefresh())

test('loads one page after several onEndReached events, and shows a retry button if loading fails', async () => {
  const onBottom = jest
    .fn()
    .mockRejectedValueOnce('offline')
    .mockImplementation(() => delay(1000))
  const { rerender } = render(list({ onBottom, hasMore: true, endHidden: false }))
  reachEnd()
  await after(400)
  reachEnd()
  await after(499)
  expect(onBottom).not.toHaveBeenCalled()
  await after(1)
  expect(onBottom).toHaveBeenCalledTimes(1)

  rerender(list({ onBottom, hasMore: true, hasFailed: true }))
  fireEvent.press(screen.getByText('加载失败，点击重试'))
  await after(999)
  expect(onBottom).toHaveBeenCalledTimes(2)
  expect(screen.queryByText('加载失败，点击重试')).toBeNull()
  await after(1)
  expect(screen.getByText('加载失败，点击重试')).toBeTruthy()

  rerender(list({ onBottom, hasMore: false, endHidden: false }))
  expect(screen.getByText('我们也是有底线的人')).toBeTruthy()
})

test('shows the refresh spinner until the promise of onTop settles, or for a second without a promise', async () => {
  const failing = () => new Promise((_, reject) => setTimeout(reject, 3000))
  const { rerender } = render(list({ onTop: failing }))
  for (const duration of [3000, 1000]) {
    await pull()
    await after(duration - 1)
    expect(refreshControl().refreshing).toBe(true)
    await after(1)
    expect(refreshControl().refreshing).toBe(false)
    rerender(list({ onTop: () => {} }))
  }
})

test('shows the empty state unless there are rows to load or the list has a header', () => {
  const { rerender } = render(list({ itemsData: rows.clear() }))
  expect(screen.getByText('暂无内容')).toBeTruthy()
  for (const props of [{ hasMore: true }, { renderHeader: () => <Text>头</Text> }]) {
    rerender(list({ itemsData: rows.clear(), ...props }))
    expect(screen.queryByText('暂无内容')).toBeNull()
  }
})

test('re-renders a row only if its record, index or props change', () => {
  const action = jest.fn()
  const { rerender } = render(list({ action, cellProps: { mark: 'a' } }))
  const drawnBy = (props: Props) => {
    drawn.mockClear()
    rerender(list({ action, cellProps: { mark: 'a' }, ...props }))
    return drawn.mock.calls.flat()
  }
  expect(drawnBy({ hasMore: true })).toEqual([])
  expect(drawnBy({ itemsData: rows.set(1, row(2, '新')) })).toEqual([1])
  expect(drawnBy({ itemsData: rows.shift() })).toEqual([0])
  expect(drawnBy({ itemsData: rows.shift(), cellProps: { mark: 'b' } })).toEqual([0])
})

test('leaves out a row that throws an error while rendering', () => {
  jest.spyOn(console, 'error').mockImplementation()
  const Odd = ({ data }: ListCellProps<Row>) => {
    if (data.get('key') === 1) throw new TypeError('no author')
    return <Text>{data.get('title')}</Text>
  }
  render(<ListView itemsData={rows} cell={Odd} />)
  expect(screen.queryAllByText(/行/)).toHaveLength(1)
})

test('if the screen is hidden before the first rows are laid out, loads the next page on return', async () => {
  let width = 0
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((tell) => tell(0, 100, width, 40))
  const onBottom = jest.fn()
  render(list({ hasMore: true, onBottom }))
  await after(3000)
  expect(onBottom).not.toHaveBeenCalled()
  width = 300
  await after(1000)
  expect(onBottom).toHaveBeenCalledTimes(1)
})

test('shows the back-to-top button while the list is scrolled down', () => {
  render(list({ scrollTopButtonHidden: false }))
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.getByTestId('list'), {
      nativeEvent: { contentOffset: { y }, contentSize: { height: 900 }, layoutMeasurement: { height: 300 } },
    })
  scrollTo(1)
  expect(screen.getByLabelText('回到顶部')).toBeTruthy()
  scrollTo(0)
  expect(screen.queryByLabelText('回到顶部')).toBeNull()
})
