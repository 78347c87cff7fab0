import { act, render, screen, userEvent } from '@testing-library/react-native'
import { Controllers, declareField, Models } from '@/core/framework/createClass'
import type { PageProps } from '@/core/framework/Views'
import { focusEvents } from '@/core/navigation/focusEvents'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { Text } from '@/core/style/Text'
import { responseCache } from '@/core/util/responseCache'
import { page } from './page'
import type { PageClass } from './routerTable'
import { ViewController } from './ViewController'

/**
 * Renders the page in a screen with a mock navigator. `tell` and `remove` send the navigator's events to the screen.
 */
function openScreen(Controller: PageClass, url = '/recipe/5') {
  const listeners: Record<string, (event: never) => void> = {}
  const navigation = {
    addListener(type: string, listener: (event: never) => void) {
      listeners[type] = listener
      return () => {}
    },
  }
  const route = { key: url, name: 'recipe/(:num)', params: { url } }
  const view = render(<ViewController navigation={navigation} route={route} Controller={Controller} />)
  const tell = (event: 'focus' | 'blur', routeCount: number, isSliding = false) =>
    act(() => {
      jest.spyOn(page, 'getCurrentRoutes').mockReturnValue(Array(routeCount).fill({ key: '', name: '' }))
      listeners[event]({} as never)
      focusEvents.handleStateChange(isSliding)
    })
  const remove = (event: object) => listeners.beforeRemove(event as never)
  return { ...view, tell, remove }
}

const hooks = ['initialize', 'onCreate', 'onShow', 'onWillFocus', 'onResume', 'onPause', 'onDestroy'] as const

function createRecordingController(members: object = {}) {
  const calls: string[] = []
  const View = () => <Text>食谱</Text>
  const Controller = Controllers.createClass({
    ...Object.fromEntries(hooks.map((hook) => [hook, () => calls.push(hook)])),
    initialize() {
      calls.push('initialize')
      this.loadView(View)
    },
    render: () => ({}),
    ...members,
  })
  return { Controller, take: () => calls.splice(0) }
}

beforeAll(() => {
  // The first focus event after the app's start calls no hooks, so send it before the tests.
  openScreen(createRecordingController().Controller).tell('focus', 1)
})

test('calls the lifecycle hooks when a pushed screen is covered, focused again and closed', () => {
  const { Controller, take } = createRecordingController()
  const { tell, unmount } = openScreen(Controller)
  tell('focus', 2)
  expect(take()).toEqual(['initialize', 'onCreate', 'onShow', 'onWillFocus'])
  tell('blur', 3)
  expect(take()).toEqual(['onPause'])
  tell('focus', 2)
  expect(take()).toEqual(['onWillFocus', 'onResume', 'onShow'])
  tell('blur', 1)
  unmount()
  expect(take()).toEqual(['onDestroy'])
})

test('calls onShow when the user returns to a screen that was covered during its transition', () => {
  const { Controller, take } = createRecordingController()
  const { tell } = openScreen(Controller)
  tell('focus', 2, true)
  tell('blur', 3)
  act(focusEvents.handleTransitionEnd)
  take()
  tell('focus', 2)
  expect(take()).toEqual(['onWillFocus', 'onResume', 'onShow'])
})

test('calls onResume of a tab before and after it gets focus', () => {
  const { Controller, take } = createRecordingController()
  const { tell } = openScreen(Controller)
  tell('focus', 1)
  expect(take()).toEqual(['initialize', 'onCreate', 'onShow', 'onWillFocus', 'onResume'])
  tell('blur', 1)
  tell('focus', 1)
  expect(take()).toEqual(['onPause', 'onWillFocus', 'onResume', 'onShow', 'onResume'])
})

test.each([
  ['closes when the promise resolves to true', true, '5', 1],
  ['stays open when the promise resolves to false', false, '5', 0],
  ['does not close a screen that has opened above it in the meantime', true, '6', 0],
])('a screen whose canClose returns a promise %s', async (_, isDone, front, steps) => {
  const dispatch = jest.spyOn(rootNavigator, 'dispatch').mockClear()
  const { Controller } = createRecordingController({ canClose: async () => isDone })
  const { remove } = openScreen(Controller)
  const event = { preventDefault: jest.fn(), data: { action: { type: 'POP' } } }
  const routes = jest.spyOn(page, 'getCurrentRoutes').mockReturnValue([{ key: '5', name: '' }])
  const closing = remove(event)
  routes.mockReturnValue([{ key: front, name: '' }])
  await closing
  expect(event.preventDefault).toHaveBeenCalled()
  expect(dispatch.mock.calls).toEqual(Array(steps).fill([event.data.action]))
})

test('renders the changes of a model after the screen has slid in, not during the transition', async () => {
  const CountModel = Models.createClass({
    count: 0,
    add() {
      this.count += 1
      this.change()
    },
    id() {
      return this.getSegment(1)
    },
  })
  const View = ({ id, count, action }: PageProps<Controller>) => (
    <Text onPress={() => action('add')}>{`${id}: ${count}`}</Text>
  )
  const Controller = Controllers.createClass({
    models: { countModel: CountModel },
    initialize() {
      this.loadView({ content: View })
    },
    add() {
      this.countModel.add()
    },
    render() {
      return { count: this.countModel.count, id: this.countModel.id() }
    },
  })
  type Controller = InstanceType<typeof Controller>

  const { tell } = openScreen(Controller)
  await userEvent.press(screen.getByText('5: 0'))
  expect(screen.getByText('5: 0')).toBeTruthy()
  tell('focus', 2)
  expect(screen.getByText('5: 1')).toBeTruthy()
})

test('shows the error page when a controller throws on creation, and creates it again on a tap', async () => {
  let isBroken = true
  const { Controller } = createRecordingController({
    onCreate() {
      if (isBroken) throw new TypeError('no recipe')
    },
  })
  openScreen(Controller)
  isBroken = false
  await userEvent.press(screen.getByText('刷新'))
  expect(screen.getByText('食谱')).toBeTruthy()
})

test('clears the cached responses when a page fails to render, and renders the page again with new data', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  await responseCache.set('recipe', {})
  const View = ({ title }: { title?: string }) => <Text>{(title as string).trim()}</Text>
  let draw = (_title: string) => {}
  const Controller = Controllers.createClass({
    title: declareField<string | undefined>(),
    initialize() {
      this.loadView(View)
      draw = (title) => {
        this.title = title
        this.__update()
      }
    },
    render() {
      return { title: this.title }
    },
  })
  openScreen(Controller).tell('focus', 2)
  expect(screen.getByText('刷新')).toBeTruthy()
  expect(await responseCache.get('recipe')).toBeUndefined()
  act(() => draw('曲奇'))
  expect(screen.getByText('曲奇')).toBeTruthy()
})
