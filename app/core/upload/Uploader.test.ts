import { AppState } from 'react-native'
import { http } from '@/core/http/http'
import { fakeUploads } from '@/testing/fakeUploads'
import { pictureUpload, Uploader } from './Uploader'

const sent = fakeUploads()
const onload = jest.fn()

beforeEach(() => {
  jest.useFakeTimers()
  fakeUploads()
  onload.mockClear()
  jest.spyOn(console, 'warn').mockImplementation()
})

test.each([
  ['a stored picture', { code: 0, data: 'url' }, [0, 'url']],
  ['a stored picture whose code is a text', { code: '0', data: 'url' }, [0, 'url']],
  ['a refusal', { code: 1, msg: '图片太大了' }, [1, '图片太大了']],
  ['a refusal without a reason', { code: 1 }, [1, '']],
  ['an answer without a code', { data: 'url' }, [1, '']],
  ['an error page', '<html>', [1, '']],
])('%s', async (_name, answer, outcome) => {
  const uploader = new Uploader({ ...pictureUpload('file:///饼 干.jpg'), onload })
  const result = uploader.upload()
  await Promise.resolve()
  sent[0].answer(answer)
  expect(await result).toBe(outcome[0])
  expect(onload.mock.calls).toEqual([outcome])
})

test.each([
  ['leads to the login', false, '请先登录'],
  ['from before another login leads nowhere', true, ''],
])('a refusal for want of a login %s', async (_what, isForNobody, msg) => {
  const onRefusal = jest.fn()
  http.react(() => ({ isForNobody: () => isForNobody, onRefusal, onSuccess: jest.fn() }))
  new Uploader({ ...pictureUpload('file:///1.jpg'), onload }).upload()
  await Promise.resolve()
  sent[0].answer({ code: 10001, msg: '请先登录' })
  await jest.advanceTimersByTimeAsync(0)
  expect(onload.mock.calls).toEqual([[1, msg]])
  expect(onRefusal).toHaveBeenCalledTimes(isForNobody ? 0 : 1)
})

test('a busy uploader sends nothing else; once it is stopped it is free again', async () => {
  const uploader = new Uploader({ ...pictureUpload('file:///1.jpg'), onload })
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

test('an upload that is stopped while its file is read is never sent', async () => {
  const uploader = new Uploader({ ...pictureUpload('file:///1.jpg'), onload })
  const result = uploader.upload()
  uploader.invalidate()
  expect(await result).toBe(1)
  expect(sent).toHaveLength(0)
})

test('uploads go on as long as one of them moves, and give up after half a minute of silence', async () => {
  const results = [1, 2].map((name) => new Uploader({ ...pictureUpload(`file:///${name}.jpg`), onload }).upload())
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
  ['another one has ended', () => sent[1].answer({ code: 0, data: 'url' })],
  ['the app is back in front', comeBack],
])('an upload has its half minute anew once %s', async (_what, happen) => {
  const [result] = [1, 2].map((name) => new Uploader(pictureUpload(`file:///${name}.jpg`)).upload())
  await Promise.resolve()
  jest.advanceTimersByTime(29_000)
  happen()
  jest.advanceTimersByTime(29_000)
  sent[0].answer({ code: 0, data: 'url' })
  expect(await result).toBe(0)
})
