import { act, render, screen } from '@testing-library/react-native'
import { Keyboard } from 'react-native'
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

test('sorts overlays by zIndex and age, and keeps their position when they are updated', () => {
  const tip = show('tip', { zIndex: 1 })
  const alert = show('alert')
  show('panel')
  act(() => overlays.updateView(alert, <Text>new alert</Text>))
  expect(texts()).toEqual(['new alert', 'panel', 'tip'])
  act(() => void overlays.hideView())
  expect(texts()).toEqual(['new alert', 'panel'])
  expect(overlays.hideView(tip)).toBe(false)
})

test('closes an overlay with cantBackpress only by its node id', () => {
  const update = show('update', { cantBackpress: true })
  expect(overlays.hideView()).toBe(false)
  act(() => void overlays.hideView(update))
  expect(texts()).toEqual([])
})

test('keeps the keyboard open when a tip appears and disappears', () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss')
  const tip = show('tip', { withoutBg: true })
  act(() => void overlays.hideView(tip))
  expect(dismiss).not.toHaveBeenCalled()
  const sheet = show('sheet')
  expect(dismiss).toHaveBeenCalledTimes(1)
  act(() => void overlays.hideView(sheet))
  expect(dismiss).toHaveBeenCalledTimes(2)
})

test('closes an overlay that fails to render, and keeps the others', () => {
  jest.spyOn(console, 'error').mockImplementation()
  const Broken = () => {
    throw new TypeError('no picture')
  }
  show('alert')
  const broken = show(<Broken />)
  expect(texts()).toEqual(['alert'])
  expect(overlays.hideView(broken)).toBe(false)
})

test('hides overlays while another screen is focused, and closes them with their own screen', () => {
  const goTo = (...names: string[]) => {
    const state = { key: 'root', routes: names.map((name) => ({ key: name, name })) }
    rootNavigator.set({ getRootState: () => state, getCurrentRoute: () => state.routes.at(-1) } as never)
    act(() => navigationStateListenerCenter.dispatch(undefined, state))
  }
  goTo('tabs', 'recipe')
  show('picture')
  show('tip', { withoutBg: true })
  show('offer', { screen: null })
  show('sheet of the tabs, whose answer came late', { screen: 'tabs' })
  expect(texts()).toEqual(['picture', 'tip', 'offer'])
  goTo('tabs', 'recipe', 'mall')
  show('question of the mall')
  expect(texts()).toEqual(['tip', 'offer', 'question of the mall'])
  goTo('tabs', 'recipe', 'login')
  expect(texts()).toEqual(['tip'])
  goTo('tabs', 'recipe')
  expect(texts()).toEqual(['picture', 'tip', 'offer'])
  goTo('tabs')
  expect(texts()).toEqual(['tip', 'offer', 'sheet of the tabs, whose answer came late'])
  // Without a node id, `hideView` closes the top overlay that is visible.
  goTo('tabs', 'mall')
  act(() => [1, 2, 3].forEach(() => void overlays.hideView()))
  goTo('tabs')
  expect(texts()).toEqual(['sheet of the tabs, whose answer came late'])
  rootNavigator.set(null)
})
