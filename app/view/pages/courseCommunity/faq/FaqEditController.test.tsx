import { act, render, screen } from '@testing-library/react-native'
import { addModels } from '@/core/framework/createClass'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { page } from '@/core/page/page'
import { mockServer } from '@/testing/mockServer'
import { FaqEditController } from './FaqEditController'

test('offers notifications in WeChat only on the list that opens after the form, not on a page above it', async () => {
  jest.useFakeTimers()
  const goTo = (...names: string[]) => {
    const state = { key: 'root', routes: names.map((name) => ({ key: name, name })) }
    rootNavigator.set({ getRootState: () => state, getCurrentRoute: () => state.routes.at(-1) } as never)
    navigationStateListenerCenter.dispatch(undefined, state)
  }
  const wait = () => act(() => jest.advanceTimersByTimeAsync(1000))
  const isOffered = () => screen.queryByText('开启学堂微信服务') !== null
  jest.spyOn(page, 'replaceCurrent').mockImplementation(async () => {
    goTo('questions')
    return true
  })
  let respond = (_: object) => {}
  mockServer({ '/weixin/getByBindWx': new Promise((resolve) => (respond = resolve)) })
  render(<Dialog ref={overlays.setHost} />)
  const form = Object.assign(new FaqEditController(), { __url: '?contentId=8', __update() {}, isOnTop: () => true })
  addModels(form)

  await act(() => form.confirm('会开裂吗？', []))
  await act(async () => goTo('questions', 'question'))
  respond({})
  await wait()
  expect(isOffered()).toBe(false)
  await act(async () => goTo('questions'))
  await wait()
  expect(isOffered()).toBe(true)
})
