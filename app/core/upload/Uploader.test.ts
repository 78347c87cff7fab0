import { AppState } from 'react-native'
import { http } from '@/core/http/http'
import { mockUploads } from '@/testing/mockUploads'
import { toPictureUploadOptions, Uploader } from './Uploader'

const sent = mockUploads()
const onload = jest.fn()

beforeEach(() => {
  jest.useFakeTimers()
  mockUploads()
  onload.mockClear()
  jest.spyOn(console, 'warn').mockImplementation()
})

test.each([
  ['a successful upload', { code: 0, data: 'url' }, [0, 'url']],
  ['a successful upload with the code as a string', { code: '0', data: 'url' }, [0, 'url']],
  ['a rejected upload', { code: 1, msg: '图片太大了' }, [1, '图片太大了']],
  ['a rejected upload without a message', { code: 1 }, [1, '']],
  ['a response without a code', { data: 'url' }, [1, '']],
  ['an HTML error page', '<html>', [1, '']],
])('reports the result of %s', async (_name, answer, outcome) => {
  const uploader = new Uploader({ ...toPictureUploadOptions('file:///饼 干.jpg'), onload })
  const result = uploader.upload()
  await Promise.resolve()
  sent[0].respond(answer)
  expect(await result).toBe(outcome[0])
  expect(onload.mock.calls).toEqual([outcome])
})

test('sends the session cookie, also to an API on another host', async () => {
  new Uploader(toPictureUploadOptions('file:///1.jpg')).upload()
  await Promise.resolve()
  expect(sent[0].withCredentials).toBe(true)
})

test.each([
  ['opens the login page', false, '请先登录'],
  ['is ignored if the user has logged in again since', true, ''],
])('a rejected upload because of an expired session %s', async (_what, isForNobody, msg) => {
  const onRefusal = jest.fn()
  http.setRequestCallbacks(() => ({
    shouldIgnoreResponse: () => isForNobody,
    onRejected: onRefusal,
    onSuccess: jest.fn(),
  }))
  new Uploader({ ...toPictureUploadOptions('file:///1.jpg'), onload }).upload()
  await Promise.resolve()
  sent[0].respond({ code: 10001, msg: '请先登录' })
  await jest.advanceTimersByTimeAsync(0)
  expect(onload.mock.calls).toEqual([[1, msg]])
  expect(onRefusal).toHaveBeenCalledTimes(isForNobody ? 0 : 1)
})

test('sends one upload at a time, and can start another one after invalidate()', async () => {
  const uploader = new Uploader({ ...toPictureUploadOptions('file:///1.jpg'), onload })
  const first = uploader.upload()
  await Promise.resolve()
  expect(await uploader.upload()).toBeUndefined()
  expect(sent).toHaveLength(1)

  uploader.invalidate()
  expect(await first).toBe(1)
  uploader.upload()
  await Promise.resolve()
  expect(sent).toHaveLength(2)
})

test('doesn’t send an upload that is aborted while its file is being read', async () => {
  const uploader = new Uploader({ ...toPictureUploadOptions('file:///1.jpg'), onload })
  const result = uploader.upload()
  uploader.invalidate()
  expect(await result).toBe(1)
  expect(sent).toHaveLength(0)
})

test('sends three uploads at once, in their order, so that phones can still send other requests', async () => {
  const uploaders = [1, 2, 3, 4, 5, 6].map((name) => new Uploader(toPictureUploadOptions(`file:///${name}.jpg`)))
  const results = uploaders.map((uploader) => uploader.upload())
  await jest.advanceTimersByTimeAsync(0)
  expect(sent).toHaveLength(3)

  uploaders[3].invalidate()
  sent[1].respond({ code: 0, data: 'url' })
  await jest.advanceTimersByTimeAsync(0)
  expect(sent).toHaveLength(4)

  // The connection is stalled: the last upload fails, too, without waiting for another 30 seconds.
  await jest.advanceTimersByTimeAsync(30_000)
  expect(await Promise.all(results)).toEqual([1, 0, 1, 1, 1, 1])
  expect(sent).toHaveLength(4)
})

test('aborts all uploads when none of them has made progress for 30 seconds', async () => {
  const results = [1, 2].map((name) =>
    new Uploader({ ...toPictureUploadOptions(`file:///${name}.jpg`), onload }).upload(),
  )
  await Promise.resolve()
  for (const loaded of [10, 20, 30]) {
    jest.advanceTimersByTime(29_000)
    sent[0].upload.onprogress?.({ loaded, total: 100 })
  }
  expect(onload).not.toHaveBeenCalled()
  jest.advanceTimersByTime(30_000)
  expect(await Promise.all(results)).toEqual([1, 1])
})

const comeBack = () => {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('active')
}

test.each([
  ['another upload has ended', () => sent[1].respond({ code: 0, data: 'url' })],
  ['the app has returned to the foreground', comeBack],
])('restarts the 30-second timeout when %s', async (_what, happen) => {
  const [result] = [1, 2].map((name) => new Uploader(toPictureUploadOptions(`file:///${name}.jpg`)).upload())
  await Promise.resolve()
  jest.advanceTimersByTime(29_000)
  happen()
  jest.advanceTimersByTime(29_000)
  sent[0].respond({ code: 0, data: 'url' })
  expect(await result).toBe(0)
})
