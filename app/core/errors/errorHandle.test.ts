import { message } from '@/core/util/message'
import { analyseModule } from './analyseModule'
import { BusinessError } from './BusinessError'
import { errorHandle } from './errorHandle'

jest.mock('@/core/util/message')
const report = jest.spyOn(analyseModule, 'reportException').mockImplementation()
const log = jest.spyOn(console, 'error').mockImplementation()
beforeEach(() => jest.clearAllMocks())

test('shows the message of a BusinessError once, if its code is REFUSED', () => {
  const error = new BusinessError('请上传图片')
  errorHandle(error)
  errorHandle(error, 'rejection')
  errorHandle(new BusinessError('请先登录', 10001))
  expect(jest.mocked(message).mock.calls).toEqual([['请上传图片']])
  expect(report).not.toHaveBeenCalled()
})

test.each([
  ['error', ['error', 'TypeError: x is null']],
  ['', ['TypeError', 'x is null']],
])('reports any other error of kind "%s" once', (kind, details) => {
  const error = new TypeError('x is null')
  errorHandle(error, kind)
  errorHandle(error, kind)
  errorHandle('no error', kind)
  expect(report.mock.calls).toEqual([details])
  expect(log.mock.calls).toEqual([[error]])
  expect(message).not.toHaveBeenCalled()
})
