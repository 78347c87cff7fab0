import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { List } from 'immutable'
import { ScrollView } from 'react-native'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { Text } from '@/core/style/Text'
import { toImmutable } from '@/core/util/immutable'
import { ListView } from './ListView'
import { LongList } from './LongList'
import { PageScrollView } from './PageScrollView'

jest.useFakeTimers()

const goTo = (...names: string[]) => {
  const state = { key: 'root', routes: names.map((name) => ({ key: name, name })) }
  act(() => {
    navigationStateListenerCenter.dispatch(navigationStateListenerCenter.getCurrentState(), state)
    jest.runAllTimers()
  })
}
const list = () => screen.UNSAFE_getByType(ScrollView)
const size = { width: 390, height: 800 }
const scroll = (y: number) =>
  fireEvent.scroll(list(), { nativeEvent: { contentOffset: { y }, contentSize: size, layoutMeasurement: size } })
/** Sets the height of the content. Returns the position that the page then scrolls to, if any. */
function grow(height: number, width = 390) {
  const scrollTo = jest.spyOn(list().instance, 'scrollTo').mockClear()
  fireEvent(list(), 'contentSizeChange', width, height)
  return scrollTo.mock.lastCall?.[0]
}

/** Opens other screens above the page, so that its content is unmounted, and then returns to it. */
function leaveAndReturn() {
  goTo('tabs', 'recipe', 'step', 'question')
  expect(screen.toJSON()).toBeNull()
  goTo('tabs', 'recipe')
}

function openScrolledPage() {
  render(
    <LazyNavContainer>
      <PageScrollView />
    </LazyNavContainer>,
  )
  scroll(1200)
  leaveAndReturn()
}

beforeEach(() => goTo('tabs', 'recipe'))

test('a page that was unmounted in the background restores its scroll position as its content loads', () => {
  openScrolledPage()
  expect(grow(0, 0)).toBeUndefined()
  expect(grow(1500)).toMatchObject({ y: 1200 })
  scroll(700)
  expect(grow(3000)).toMatchObject({ y: 1200 })
  scroll(1200)
  expect(grow(4000)).toBeUndefined()
})

test('stops restoring the scroll position when the user scrolls back', () => {
  openScrolledPage()
  grow(1500)
  scroll(700)
  scroll(500)
  expect(grow(3000)).toBeUndefined()
})

test('the results of a new search start at the top, even if the user has scrolled down in the former ones', () => {
  const show = (...keys: number[]) => (
    <ListView itemsData={List(keys.map((key) => toImmutable({ key })))} hasMore cell={() => null} />
  )
  const { rerender } = render(show(1, 2))
  scroll(1200)
  rerender(show())
  rerender(show(3, 4))
  expect(grow(3000)).toBeUndefined()
})

test('a list restores its scroll position without rendering all posts above it', () => {
  const posts = Array.from({ length: 100 }, (_, index) => `Post ${index}`)
  const renderItem = jest.fn(({ item }) => <Text>{item}</Text>)
  render(
    <LazyNavContainer>
      <LongList data={{ data: posts }} keyExtractor={(post) => post} renderItem={renderItem} />
    </LazyNavContainer>,
  )
  const getPosts = () => screen.getAllByText(/^Post/).map((post) => Number(post.props.children.slice(5)))
  /** Lays out the mounted posts, each 100 high, and scrolls to this offset. */
  const scrollTo = (y: number) => {
    const [layoutMeasurement, contentSize] = [800, 10_000].map((height) => ({ width: 390, height }))
    fireEvent(list(), 'layout', { nativeEvent: { layout: layoutMeasurement } })
    for (const index of getPosts()) {
      const layout = { x: 0, y: index * 100, width: 390, height: 100 }
      fireEvent(screen.getByText(`Post ${index}`), 'layout', { nativeEvent: { layout } })
    }
    grow(contentSize.height)
    fireEvent.scroll(list(), { nativeEvent: { contentOffset: { x: 0, y }, contentSize, layoutMeasurement } })
    // Render after each timer, as on a phone. A single `act` would render only once, at its end.
    while (jest.getTimerCount()) act(() => jest.advanceTimersToNextTimer())
  }
  for (let y = 0; y <= 8000; y += 1000) scrollTo(y)
  expect(getPosts()).toContain(80)

  renderItem.mockClear()
  leaveAndReturn()
  expect(getPosts()).toEqual(expect.arrayContaining([0, 80, 87]))
  scrollTo(8000)
  expect(renderItem.mock.calls.map(([{ index }]) => index)).not.toContain(30)

  for (const y of [7000, 6000]) scrollTo(y)
  expect(getPosts()).toEqual(expect.arrayContaining([60, 61, 62, 63, 64, 65, 66, 67]))
})
