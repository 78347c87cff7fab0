import { act, render, screen } from '@testing-library/react-native'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { Text } from '@/core/style/Text'
import { Dialog } from './Dialog'
import { overlays } from './overlays'
import { promptQueue } from './promptQueue'

jest.useFakeTimers()

const texts = () => screen.queryAllByText(/./).map((text) => text.props.children)
const wait = () => act(() => void jest.advanceTimersByTime(1000))
const offer = (...names: string[]) => {
  for (const name of names) promptQueue.add(name.split(' ')[0], () => <Text>{name}</Text>)
}
const open = (text: string) => act(() => void overlays.showView({ view: <Text>{text}</Text> }))
const close = () => act(() => void overlays.hideView())

/** Navigates to the home tab with these screens above it. */
function goTo(...names: string[]) {
  const tabs = { key: 'tabs', name: 'tabs', state: { routes: [{ key: 'home' }, { key: 'own' }] } }
  const state = { key: 'root', routes: [tabs, ...names.map((name) => ({ key: name, name }))] }
  const front = { key: names.at(-1) ?? 'home' }
  rootNavigator.set({ getRootState: () => state, getCurrentRoute: () => front } as never)
  act(() => navigationStateListenerCenter.dispatch(undefined, state))
}

beforeEach(() => {
  render(<Dialog ref={overlays.setHost} />)
})
afterEach(() => rootNavigator.set(null))

test('opens prompts one at a time, each on its own screen', () => {
  goTo('mall')
  offer('home update', 'mall guide', 'home rating', 'mall rules')
  wait()
  expect(texts()).toEqual(['mall guide'])
  // The open guide is hidden while the login page is open, and no other prompt opens there.
  goTo('mall', 'login')
  wait()
  expect(texts()).toEqual([])
  goTo('mall')
  wait()
  expect(texts()).toEqual(['mall guide'])
  goTo()
  wait()
  expect(texts()).toEqual(['home update'])
  close()
  wait()
  expect(texts()).toEqual(['home rating'])
  close()
  // The prompt that was still waiting for the closed screen has been removed.
  goTo('mall')
  wait()
  expect(texts()).toEqual([])
})

test('opens prompts only after the user has closed other overlays, and skips those that are no longer needed', () => {
  goTo()
  open('menu')
  let isNeeded = true
  promptQueue.add('home', () => (isNeeded ? <Text>guide</Text> : undefined))
  offer('home rating')
  wait()
  expect(texts()).toEqual(['menu'])
  close()
  open('choice in the menu')
  wait()
  expect(texts()).toEqual(['choice in the menu'])
  isNeeded = false
  close()
  wait()
  expect(texts()).toEqual(['home rating'])
})

test('opens no prompts while a payment is pending', async () => {
  goTo()
  let end = () => {}
  const paying = promptQueue.pauseDuring(
    new Promise<void>((resolve) => {
      end = resolve
    }),
  )
  offer('home rating')
  wait()
  expect(texts()).toEqual([])
  end()
  await act(() => paying)
  wait()
  expect(texts()).toEqual(['home rating'])
})
