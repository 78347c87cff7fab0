import { render, screen, userEvent } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { deviceUtil } from '@/core/device/deviceUtil'
import { promptQueue } from '@/core/overlay/promptQueue'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { links } from '@/platform/links'
import { storage } from '@/platform/storage'
import { mockServer, Rejection } from '@/testing/mockServer'
import { ratePrompt } from './ratePrompt'

jest.mock('@/core/util/message')

const [[, changeAppState]] = jest.mocked(AppState.addEventListener).mock.calls
const showView = jest.spyOn(page, 'showView')
const offer = jest.spyOn(promptQueue, 'add')
const go = jest.spyOn(page, 'go').mockResolvedValue(true)
const canOpen = jest.spyOn(links, 'canOpen')
const open = jest.spyOn(links, 'open').mockResolvedValue(true)
const getVersion = jest.spyOn(deviceUtil, 'getVersion')
let server: ReturnType<typeof mockServer>

beforeEach(() => {
  jest.clearAllMocks()
  server = mockServer({ '/rate/canRate': true })
  canOpen.mockResolvedValue(true)
  getVersion.mockReturnValue('2.6.3')
})

const settle = () => new Promise(setImmediate)

async function press(button: string) {
  await ratePrompt.showView()
  render(showView.mock.calls[0][0])
  await userEvent.press(screen.getByText(button))
  await settle()
}

test('shows the prompt on the third call for each app version, if the server allows it', async () => {
  await storage.setItem('key', 'no JSON')
  const callsWithPrompt: string[] = []
  for (const version of ['1.0', '1.0', '1.0', '1.0', '1.1', '1.1', '1.1']) {
    getVersion.mockReturnValue(version)
    await ratePrompt.showViewWithCount('key', 3, 'home')
    await settle()
    callsWithPrompt.push(`${version} ${offer.mock.calls.length}`)
  }
  expect(callsWithPrompt).toEqual(['1.0 0', '1.0 0', '1.0 1', '1.0 1', '1.1 1', '1.1 1', '1.1 2'])
  server.responses['/rate/canRate'] = false
  await ratePrompt.rate()
  expect(offer).toHaveBeenCalledTimes(2)
  expect(offer).toHaveBeenLastCalledWith('home', expect.any(Function))
})

test('claims the reward once, when the user returns from the app store', async () => {
  await press('完成评价+50Mulbo')
  expect(open).toHaveBeenCalledWith(expect.stringMatching(/^market:\/\/details\?id=./))
  expect(server.requests).toEqual([['/rate/accept', { version: '2.6.3' }]])
  server.responses['/rate/drawPoint'] = new Rejection('已经领过了')
  changeAppState('background')
  changeAppState('active')
  changeAppState('active')
  await settle()
  expect(server.getRequestedPaths()).toEqual(['/rate/accept', '/rate/drawPoint'])
  expect(message).toHaveBeenCalledWith('已经领过了')
})

test.each([
  ['if the phone has no app store', false, undefined],
  ['if none was promised', true, true],
])('claims no reward %s', async (_case, hasStore, noDraw) => {
  canOpen.mockResolvedValue(hasStore)
  await ratePrompt.openAppstore(noDraw)
  expect(open).toHaveBeenCalledTimes(hasStore ? 1 : 0)
  changeAppState('active')
  await settle()
  expect(server.requests).toEqual([])
})

test('opens the feedback page if the user chooses to complain', async () => {
  await press('我要吐槽')
  expect(go).toHaveBeenCalledWith('account/feedback')
  expect(server.requests).toEqual([['/rate/reject', { version: '2.6.3' }]])
})
