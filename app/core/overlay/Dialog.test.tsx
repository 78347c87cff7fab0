import { act, render, screen } from '@testing-library/react-native'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { Text } from '@/core/style/Text'
import { Dialog, type OverlayElement, type OverlayOptions } from './Dialog'
import { overlays } from './overlays'

function show(view: OverlayElement | string, options: Partial<OverlayOptions> = {}) {
  let node: number | undefined
  act(() => {
    node = overlays.showView({ view: typeof view === 'string' ? <Text>{view}</Text> : view, ...options })
  })
  return node
}
const texts = () => screen.queryAllByText(/./).map((text) => text.props.children)

beforeEach(() => {
  render(<Dialog ref={overlays.setHost} />)
})

test('overlays lie in the order of their levels, the newest on top, and keep their place when they change', () => {
  const tip = show('tip', { zIndex: 1 })
  const alert = show('alert')
  show('panel')
  act(() => overlays.updateView(alert, <Text>new alert</Text>))
  expect(texts()).toEqual(['new alert', 'panel', 'tip'])
  act(() => void overlays.hideView())
  expect(texts()).toEqual(['new alert', 'panel'])
  expect(overlays.hideView(tip)).toBe(false)
})

test('an overlay that must be answered closes by its id alone', () => {
  const update = show('update', { cantBackpress: true })
  expect(overlays.hideView()).toBe(false)
  act(() => void overlays.hideView(update))
  expect(texts()).toEqual([])
})

test('an overlay that cannot be drawn closes, and the others stay', () => {
  jest.spyOn(console, 'error').mockImplementation()
  const Broken = () => {
    throw new TypeError('no picture')
  }
  show('alert')
  const broken = show(<Broken />)
  expect(texts()).toEqual(['alert'])
  expect(overlays.hideView(broken)).toBe(false)
})

test('an overlay waits while a login page covers its screen', () => {
  const goTo = (...names: string[]) => {
    const state = { key: 'root', routes: names.map((name) => ({ key: name, name })) }
    rootNavigator.set({ getRootState: () => state } as never)
    act(() => navigationStateListenerCenter.dispatch(undefined, state))
  }
  goTo('tabs', 'collection')
  show('form')
  goTo('tabs', 'collection', 'login')
  show('question of the login page')
  expect(texts()).toEqual(['question of the login page'])
  act(() => void overlays.hideView())
  expect(overlays.hideView()).toBe(false)
  goTo('tabs', 'collection')
  expect(texts()).toEqual(['form'])
  rootNavigator.set(null)
})
