import { act, render, screen } from '@testing-library/react-native'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { Text } from '@/core/style/Text'
import { Dialog } from './Dialog'
import { overlays } from './overlays'
import { prompts } from './prompts'

jest.useFakeTimers()

const texts = () => screen.queryAllByText(/./).map((text) => text.props.children)
const wait = () => act(() => void jest.advanceTimersByTime(1000))
const offer = (...names: string[]) => {
  for (const name of names) prompts.add(name.split(' ')[0], () => <Text>{name}</Text>)
}
const open = (text: string) => act(() => void overlays.showView({ view: <Text>{text}</Text> }))
const close = () => act(() => void overlays.hideView())

/** The home tab with these screens above it. */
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

test('prompts come one at a time, each in front of its own screen', () => {
  goTo('mall')
  offer('home update', 'mall guide', 'home rating', 'mall rules')
  wait()
  expect(texts()).toEqual(['mall guide'])
  // A link leads elsewhere: the guide waits there for the user's return, and nothing else covers the login.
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
  // What was left for the closed screen has gone with it.
  goTo('mall')
  wait()
  expect(texts()).toEqual([])
})

test('what a tap opens comes first, and a prompt that is no longer needed is left out', () => {
  goTo()
  open('menu')
  let isNeeded = true
  prompts.add('home', () => (isNeeded ? <Text>guide</Text> : undefined))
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

test('nothing opens by itself while the user pays', async () => {
  goTo()
  let end = () => {}
  const paying = prompts.waitFor(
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
