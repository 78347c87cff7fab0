import { isAgreed } from '@/core/dialog/confirm'
import { startModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { newbieUnlockModel } from './newbieUnlockModel'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')

test('the guide costs what stood there when it was tapped; once it is free, nothing is paid', async () => {
  let totalPrice = 19.9
  const asked: string[] = []
  const answer = async (path: string) => {
    asked.push(path)
    return { code: 0, msg: '', data: { isLock: true, totalPrice } } as never
  }
  jest.spyOn(http, 'get').mockImplementation(answer)
  jest.spyOn(http, 'getOnTap').mockImplementation(answer)
  jest.spyOn(http, 'post').mockImplementation(answer)
  const model = startModel(newbieUnlockModel, { __url: '/newbie/unlock', __update: jest.fn() })
  model.isOnTop = () => true

  jest.useFakeTimers()
  await model.fetch()
  jest.advanceTimersByTime(5000)
  totalPrice = 49.9
  await model.fetch()
  await model.unlock()
  expect(isAgreed).toHaveBeenCalledWith(expect.stringContaining('从 19.9 变成了 49.9'), expect.anything())
  expect(asked.filter((path) => path.includes('buy'))).toEqual([])

  totalPrice = 0
  await model.unlock()
  expect(asked.at(-1)).toBe('/education/applyByNewbieGuide')
  jest.useRealTimers()
})
