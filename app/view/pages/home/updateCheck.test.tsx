import { fireEvent, render, screen } from '@testing-library/react-native'
import { deviceUtil } from '@/core/device/deviceUtil'
import { promptQueue } from '@/core/overlay/promptQueue'
import { page } from '@/core/page/page'
import { links } from '@/platform/links'
import { systemModule } from '@/platform/system'
import { mockServer, Rejection } from '@/testing/mockServer'
import { updateCheck } from './updateCheck'

const addPrompt = jest.spyOn(promptQueue, 'add')
const hideView = jest.spyOn(page, 'hideView')
const open = jest.spyOn(links, 'open').mockResolvedValue(true)
const exitApp = jest.spyOn(systemModule, 'exitApp').mockReturnValue()
jest.spyOn(deviceUtil, 'getVersion').mockReturnValue('2.9.0')

async function check(response: object | null) {
  jest.clearAllMocks()
  mockServer({ '/appmsg/getupdate': response })
  await updateCheck.check('home')
  const [call] = addPrompt.mock.calls
  const view = call?.[1]()
  if (view) render(view)
  return { isShown: Boolean(view), cantBackpress: call?.[2]?.cantBackpress }
}

test('offers the update only if the installed version is older', async () => {
  expect((await check({ lastVersion: '2.9.0' })).isShown).toBe(false)
  expect((await check({ lastVersion: '2.8.9' })).isShown).toBe(false)
  expect((await check(null)).isShown).toBe(false)
  expect((await check(new Rejection())).isShown).toBe(false)
  expect((await check({ lastVersion: '2.10.0' })).isShown).toBe(true)
})

test('lets the user postpone an optional update', async () => {
  expect((await check({ lastVersion: '3.0.0', forceUpdate: 0, description: '' })).cantBackpress).toBe(false)
  expect(screen.getByText(/产品体验优化/)).toBeTruthy()
  fireEvent.press(screen.getByText('以后再说'))
  expect(hideView).toHaveBeenCalledTimes(1)
  expect(exitApp).not.toHaveBeenCalled()
})

test('lets the user only install a forced update or close the app', async () => {
  expect((await check({ lastVersion: '3.0.0', forceUpdate: 1, url: 'https://panquo.test/app' })).cantBackpress).toBe(
    true,
  )
  fireEvent.press(screen.getByText('立即更新'))
  expect(open).toHaveBeenCalledWith('https://panquo.test/app')
  fireEvent.press(screen.getByText('以后再说'))
  expect(exitApp).toHaveBeenCalledTimes(1)
  expect(hideView).not.toHaveBeenCalled()
})
