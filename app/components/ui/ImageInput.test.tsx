import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { common } from '@/core/style/common'
import { imagePicker } from '@/core/upload/imagePicker'
import { toast } from '@/platform/toast'
import { mockUploads } from '@/testing/mockUploads'
import { ImageInput } from './ImageInput'

const events = { onChange: jest.fn(), onOriginChange: jest.fn(), onChangeState: jest.fn() }
const sent = mockUploads()
const openImage = jest.spyOn(imagePicker, 'openImage')

beforeEach(() => {
  jest.clearAllMocks()
  mockUploads()
})

const tap = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)))
const answer = (upload: number, with_: object) => act(async () => sent[upload].respond(with_))

const show = (tile: ReactElement) => {
  render(tile)
  return act(async () => {})
}

test('uploads the picture at localUri on mount, unless it is already uploaded', async () => {
  await show(<ImageInput localUri="file:///1.jpg" image="url" />)
  expect(sent).toHaveLength(0)
  await show(<ImageInput localUri="file:///1.jpg" {...events} />)
  await answer(0, { code: 0, data: 'url' })
  expect(events.onChange.mock.calls).toEqual([['url']])
})

test('keeps a picture whose upload failed, so that the user can retry or remove it', async () => {
  openImage.mockResolvedValue(['file:///1.jpg'] as never)
  await show(<ImageInput coverTitle="封面" {...events} />)
  await tap('封面')
  await answer(0, { code: 1, msg: '图片太大了' })
  expect(toast.show).toHaveBeenCalledWith('图片太大了')
  expect(events.onChange).not.toHaveBeenCalled()

  await act(async () => void fireEvent.press(screen.getByLabelText('重新上传')))
  await answer(1, { code: 1 })
  await act(async () => void fireEvent.press(screen.getByLabelText('移除图片')))
  expect(screen.getByText('封面')).toBeTruthy()

  await tap('封面')
  await answer(2, { code: 1 })
  await act(async () => void fireEvent.press(screen.getByLabelText('重新上传')))
  await answer(3, { code: 0, data: 'url' })
  expect(events.onChange.mock.calls).toEqual([['url']])
  expect(openImage).toHaveBeenCalledTimes(2)
})

const croppedPicture = { path: 'file:///cut.jpg', originPath: 'file:///whole.jpg' }

test('uploads the cropped and the original picture, and is finished when both are uploaded', async () => {
  openImage.mockResolvedValue([croppedPicture] as never)
  common.size.width = 360
  await show(<ImageInput crop cropScale={530 / 690} coverTitle="封面" {...events} />)
  await tap('封面')
  expect(openImage).toHaveBeenCalledWith(1, { width: 720, height: 553, ratioX: 360, ratioY: 276 }, undefined)

  await answer(1, { code: 0, data: 'cut' })
  expect(events.onChangeState.mock.calls).toEqual([['uploading']])
  await answer(0, { code: 0, data: 'whole' })
  expect(events.onChange.mock.calls).toEqual([['cut']])
  expect(events.onOriginChange.mock.calls).toEqual([['whole']])
  expect(events.onChangeState.mock.calls).toEqual([['uploading'], ['uploaded']])
})

test('keeps both former pictures if only the cropped one could be uploaded', async () => {
  openImage.mockResolvedValue([croppedPicture] as never)
  await show(<ImageInput crop coverTitle="封面" {...events} />)
  await tap('封面')
  await answer(1, { code: 0, data: 'cut' })
  await answer(0, { code: 1, msg: '图片太大了' })
  await act(async () => void fireEvent.press(screen.getByLabelText('移除图片')))
  expect(events.onChange).not.toHaveBeenCalled()
  expect(events.onOriginChange).not.toHaveBeenCalled()
})

test('after a failed upload, a small input only has a retry button, which opens the picker', async () => {
  openImage.mockResolvedValue(['file:///1.jpg'] as never)
  await show(<ImageInput width={40} coverTitle="头像" />)
  await tap('头像')
  await answer(0, {})
  expect(screen.queryByLabelText('移除图片')).toBeNull()
  await act(async () => void fireEvent.press(screen.getByLabelText('重新上传')))
  expect(openImage).toHaveBeenCalledTimes(2)
})
