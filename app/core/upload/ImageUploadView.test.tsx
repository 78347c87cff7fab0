import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { backButton } from '@/platform/backButton'
import { toast } from '@/platform/toast'
import { mockUploads } from '@/testing/mockUploads'
import { ImageUploadView } from './ImageUploadView'

const images = Array.from({ length: 9 }, (_, index) => `file:///${index + 1}.jpg`)
const stored = (index: number) => ({ code: 0, data: `url${index}` })
const refused = { code: 1, msg: '图片太大了' }
const events = { onProgress: jest.fn(), onSuccess: jest.fn(), onFinish: jest.fn() }
const sent = mockUploads()

let pressBack = () => true
jest.spyOn(backButton, 'add').mockImplementation((press) => {
  pressBack = press
  return () => {}
})

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'warn').mockImplementation()
  mockUploads()
  render(<Dialog ref={overlays.setHost} />)
  await act(async () => void overlays.showView({ view: <ImageUploadView images={images} {...events} /> }))
})

const answer = (index: number, with_: object) => act(async () => sent[index - 1].respond(with_))

test('uploads one picture after another, and continues after a rejected one', async () => {
  for (let index = 1; index <= 9; index++) {
    expect(sent).toHaveLength(index)
    await answer(index, index === 4 ? refused : stored(index))
  }
  expect(screen.getByText('8/9')).toBeTruthy()
  expect(events.onProgress).toHaveBeenCalledTimes(8)
  expect(events.onSuccess.mock.calls).toEqual([[[1, 2, 3, 5, 6, 7, 8, 9].map((index) => `url${index}`)]])
  expect(events.onFinish.mock.calls[0][0]).toHaveLength(9)
  expect(events.onFinish.mock.calls[0][0][3]).toEqual(refused)

  fireEvent.press(screen.getByText('完成'))
  expect(toast.show).toHaveBeenCalledWith('有1张图片上传失败。')
  expect(screen.queryByText('8/9')).toBeNull()
})

test('retries failed uploads, and returns all URLs in the order of the pictures', async () => {
  for (let index = 1; index <= 9; index++) await answer(index, index === 4 ? refused : stored(index))
  fireEvent.press(screen.getByText('1张图片上传失败，点击重试'))
  await act(async () => {})
  expect(sent).toHaveLength(10)
  await answer(10, stored(4))
  expect(events.onSuccess).toHaveBeenLastCalledWith(images.map((_, index) => `url${index + 1}`))
  expect(screen.getByText('9/9')).toBeTruthy()
})

test.each([
  ['“完成” button', () => void fireEvent.press(screen.getByText('完成'))],
  ['phone’s back button', () => act(async () => pressBack())],
])('the %s asks before it cancels pending uploads, and then nothing more is sent or reported', async (_name, leave) => {
  await answer(1, stored(1))
  await answer(2, stored(2))
  await leave()
  expect(screen.getByText('还有7张图片未上传完成，确定退出？')).toBeTruthy()

  await act(async () => fireEvent.press(screen.getByText('确定')))
  expect(screen.queryByText('2/9')).toBeNull()
  expect(sent).toHaveLength(3)
  expect(events.onProgress).toHaveBeenCalledTimes(2)
  expect(events.onFinish).not.toHaveBeenCalled()
})

test('closes the confirmation dialog when all uploads have ended', async () => {
  fireEvent.press(screen.getByText('完成'))
  for (let index = 1; index <= 9; index++) {
    expect(screen.getByText('还有9张图片未上传完成，确定退出？')).toBeTruthy()
    await answer(index, stored(index))
  }
  expect(screen.queryByText('还有9张图片未上传完成，确定退出？')).toBeNull()
  expect(screen.getByText('9/9')).toBeTruthy()
})

test('shows only the last of several error messages within a second', async () => {
  await answer(1, refused)
  await answer(2, { code: 1, msg: '格式不支持' })
  expect(toast.show).not.toHaveBeenCalled()
  jest.advanceTimersByTime(1000)
  expect(jest.mocked(toast.show).mock.calls).toEqual([['格式不支持']])
})
