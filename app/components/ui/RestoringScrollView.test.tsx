import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView } from 'react-native'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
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
const scroll = (y: number) => fireEvent.scroll(list(), { nativeEvent: { contentOffset: { y } } })
/** Sets the height of the content. Returns the position that the page then scrolls to, if any. */
function grow(height: number, width = 390) {
  const scrollTo = jest.spyOn(list().instance, 'scrollTo').mockClear()
  fireEvent(list(), 'contentSizeChange', width, height)
  return scrollTo.mock.lastCall?.[0]
}

beforeEach(() => {
  goTo('tabs', 'recipe')
  render(
    <LazyNavContainer>
      <PageScrollView />
    </LazyNavContainer>,
  )
  scroll(1200)
  goTo('tabs', 'recipe', 'step', 'question')
  expect(screen.toJSON()).toBeNull()
  goTo('tabs', 'recipe')
})

test('a page that was unmounted in the background restores its scroll position as its content loads', () => {
  expect(grow(0, 0)).toBeUndefined()
  expect(grow(1500)).toMatchObject({ y: 1200 })
  scroll(700)
  expect(grow(3000)).toMatchObject({ y: 1200 })
  scroll(1200)
  expect(grow(4000)).toBeUndefined()
})

test('stops restoring the scroll position when the user scrolls back', () => {
  grow(1500)
  scroll(700)
  scroll(500)
  expect(grow(3000)).toBeUndefined()
})
