import { act, render, screen, userEvent } from '@testing-library/react-native'
import { Controllers, Models, slot } from '@/core/framework/createClass'
import type { PageProps } from '@/core/framework/Views'
import { focusEvents } from '@/core/navigation/focusEvents'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { loginClientModel } from '@/core/session/loginClientModel'
import { userState } from '@/core/session/userState'
import { Text } from '@/core/style/Text'
import { answerCache } from '@/core/util/answerCache'
import { page } from './page'
import type { PageClass } from './routerTable'
import { ViewController } from './ViewController'

/** Plays the navigator: each call is what it tells a screen. */
function open(Controller: PageClass, url = '/recipe/5') {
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
      focusEvents.reported(isSliding)
    })
  const remove = (event: object) => listeners.beforeRemove(event as never)
  return { ...view, tell, remove }
}

const hooks = ['initialize', 'onCreate', 'onShow', 'onWillFocus', 'onResume', 'onPause', 'onDestroy'] as const

function recorder(members: object = {}) {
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
  // The first focus of the app is the home tab's and tells it nothing.
  open(recorder().Controller).tell('focus', 1)
})

test('a pushed screen hears of being covered, returned to and closed', () => {
  const { Controller, take } = recorder()
  const { tell, unmount } = open(Controller)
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

test('a screen that is covered on its way loads when the user comes back to it', () => {
  const { Controller, take } = recorder()
  const { tell } = open(Controller)
  tell('focus', 2, true)
  tell('blur', 3)
  act(focusEvents.transitionEnd)
  take()
  tell('focus', 2)
  expect(take()).toEqual(['onWillFocus', 'onResume', 'onShow'])
})

test('a tab that is returned to resumes before and after its focus', () => {
  const { Controller, take } = recorder()
  const { tell } = open(Controller)
  tell('focus', 1)
  expect(take()).toEqual(['initialize', 'onCreate', 'onShow', 'onWillFocus', 'onResume'])
  tell('blur', 1)
  tell('focus', 1)
  expect(take()).toEqual(['onPause', 'onWillFocus', 'onResume', 'onShow', 'onResume'])
})

test.each([
  ['closes when its work is done', true, '5', 1],
  ['stays when it is told to', false, '5', 0],
  ['leaves the step back to a screen that has opened meanwhile', true, '6', 0],
])('a screen with unfinished work %s', async (_, isDone, front, steps) => {
  const dispatch = jest.spyOn(rootNavigator, 'dispatch').mockClear()
  const { Controller } = recorder({ canClose: async () => isDone })
  const { remove } = open(Controller)
  const event = { preventDefault: jest.fn(), data: { action: { type: 'POP' } } }
  const routes = jest.spyOn(page, 'getCurrentRoutes').mockReturnValue([{ key: '5', name: '' }])
  const closing = remove(event)
  routes.mockReturnValue([{ key: front, name: '' }])
  await closing
  expect(event.preventDefault).toHaveBeenCalled()
  expect(dispatch.mock.calls).toEqual(Array(steps).fill([event.data.action]))
})

test('a model that changes while its screen slides in is drawn once the screen has arrived', async () => {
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

  const { tell } = open(Controller)
  await userEvent.press(screen.getByText('5: 0'))
  expect(screen.getByText('5: 0')).toBeTruthy()
  tell('focus', 2)
  expect(screen.getByText('5: 1')).toBeTruthy()
})

test('a page that cannot be built shows the error page, and its button builds it anew', async () => {
  let isBroken = true
  const { Controller } = recorder({
    onCreate() {
      if (isBroken) throw new TypeError('no recipe')
    },
  })
  open(Controller)
  isBroken = false
  await userEvent.press(screen.getByText('刷新'))
  expect(screen.getByText('食谱')).toBeTruthy()
})

test('a page that stored data broke draws the fresh data, and the next start does without the stored', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  await answerCache.set('recipe', {})
  const View = ({ title }: { title?: string }) => <Text>{(title as string).trim()}</Text>
  let draw = (_title: string) => {}
  const Controller = Controllers.createClass({
    title: slot<string | undefined>(),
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
  open(Controller).tell('focus', 2)
  expect(screen.getByText('刷新')).toBeTruthy()
  expect(await answerCache.get('recipe')).toBeUndefined()
  act(() => draw('曲奇'))
  expect(screen.getByText('曲奇')).toBeTruthy()
})

test('a screen goes on for a guest who logs in and a member who comes back, and begins anew for everybody else', () => {
  const session = new loginClientModel()
  const { Controller, take } = recorder()
  const { tell } = open(Controller)
  act(() => session.set({ clientId: 5 }))
  act(() => userState.tell('refusal'))
  act(() => session.set({ clientId: 5 }))
  tell('focus', 2)
  expect(take()).toEqual(['initialize', 'onCreate', 'onShow', 'onWillFocus'])

  const isNewFor = (client: { clientId: number } | null) => {
    // The login page covers it.
    tell('blur', 3)
    take()
    act(() => userState.tell('refusal'))
    act(() => session.set(client))
    expect(screen.queryByText('食谱')).toBeNull()
    tell('focus', 2)
    expect(screen.getByText('食谱')).toBeTruthy()
    return take().join() === 'onDestroy,initialize,onCreate,onShow,onWillFocus'
  }
  expect(isNewFor({ clientId: 6 })).toBe(true)
  // Who declines to log in again goes on as a guest.
  expect(isNewFor(null)).toBe(true)
})

test('what a member has left running on a screen does not take the next one’s for its own', () => {
  const controllers: { isOnTop(): boolean }[] = []
  const { Controller } = recorder({
    onCreate() {
      controllers.push(this as never)
    },
  })
  const { tell } = open(Controller)
  act(() => new loginClientModel().set({ clientId: 5 }))
  tell('focus', 2)
  tell('blur', 3)
  act(() => new loginClientModel().set({ clientId: 6 }))
  tell('focus', 2)
  jest.spyOn(rootNavigator, 'getFront').mockReturnValue('/recipe/5')
  expect(controllers.map((controller) => controller.isOnTop())).toEqual([false, true])
  act(() => userState.tell('logout'))
})

test('who logs in late, back on the screen already, does not see what the member before has left unsent there', () => {
  const { Controller, take } = recorder({ hasUnsent: () => true })
  const { tell } = open(Controller)
  act(() => new loginClientModel().set({ clientId: 5 }))
  tell('focus', 2)
  tell('blur', 3)
  jest.spyOn(rootNavigator, 'getFront').mockReturnValue('/recipe/5')
  act(() => userState.tell('refusal'))
  act(() => userState.tell('decline'))
  tell('focus', 2)
  expect(take()).not.toContain('onDestroy')
  act(() => {
    new loginClientModel().set({ clientId: 6 })
    // What has loaded for a guest loads anew, but not what is gone.
    page.reload()
  })
  expect(take()).toEqual(['onDestroy', 'initialize', 'onCreate', 'onShow'])
  expect(screen.getByText('食谱')).toBeTruthy()
})
