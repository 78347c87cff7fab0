import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { imagePicker } from '@/core/upload/imagePicker'
import { toast } from '@/platform/toast'
import { mockUploads } from '@/testing/mockUploads'
import * as imageInput from './ImageInput'
import { type FormPicture, MultiImageInput } from './MultiImageInput'
import { useSubmitPost } from './useSubmitPost'

const openImage = jest.spyOn(imagePicker, 'openImage') as jest.Mock
const publish = jest.fn()
const sent = mockUploads()

function Form({ opensPicker }: { opensPicker?: boolean }) {
  const [text, setText] = useState('')
  const [pictures, setPictures] = useState<readonly FormPicture[]>([])
  const submit = useSubmitPost({ pictures, needsPicture: true, send: (urls) => publish(text, urls) })
  return (
    <>
      <TextInput placeholder="说点什么" value={text} onChangeText={setText} />
      <MultiImageInput pictures={pictures} onChange={setPictures} opensPickerOnMount={opensPicker} />
      <Text onPress={submit}>发布</Text>
    </>
  )
}

const show = (form = <Form />) => {
  render(
    <>
      {form}
      <Dialog ref={overlays.setHost} />
    </>,
  )
  return act(async () => {})
}
const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('说点什么'), text)
const tap = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)))
const pick = (...uris: string[]) => {
  openImage.mockResolvedValueOnce(uris)
  return act(async () => void fireEvent.press(screen.getByLabelText('添加图片')))
}
const answer = (upload: number, with_: object) => act(async () => sent[upload].respond(with_))

beforeEach(() => {
  jest.clearAllMocks()
  mockUploads()
  publish.mockResolvedValue(true)
  jest.spyOn(console, 'warn').mockImplementation()
})

test('posts the form as it is when the uploads end, without the picture that could not be uploaded', async () => {
  await show()
  await pick('file:///1.jpg', 'file:///2.jpg', 'file:///3.jpg')
  await answer(2, { code: 0, data: 'third' })
  await tap('发布')
  await answer(1, { code: 1, msg: '图片太大了' })
  expect(publish).not.toHaveBeenCalled()
  await answer(0, { code: 0, data: 'first' })
  type('好吃')
  await tap('确定')
  expect(publish.mock.calls).toEqual([['好吃', ['first', 'third']]])
})

test('uploads a failed picture again if the user has posted without it, but the server has rejected the post', async () => {
  await show()
  await pick('file:///1.jpg', 'file:///2.jpg')
  await answer(0, { code: 0, data: 'first' })
  await answer(1, {})
  await tap('发布')
  await answer(2, {})
  publish.mockResolvedValueOnce(false)
  await tap('确定')
  await tap('发布')
  await answer(3, { code: 0, data: 'second' })
  expect(publish.mock.calls.map(([, urls]) => urls)).toEqual([['first'], ['first', 'second']])
})

test('posts the form only once, but can post it again if the server has rejected it', async () => {
  await show()
  await tap('发布')
  expect(toast.show).toHaveBeenCalledWith('请上传图片')
  await pick('file:///1.jpg')
  await answer(0, { code: 0, data: 'url' })
  type('好吃')

  let refuse!: () => void
  publish.mockReturnValueOnce(
    new Promise((resolve) => {
      refuse = () => resolve(false)
    }),
  )
  await tap('发布')
  await tap('发布')
  expect(publish).toHaveBeenCalledTimes(1)
  await act(async () => refuse())
  await tap('发布')
  await tap('发布')
  expect(publish.mock.calls).toEqual([
    ['好吃', ['url']],
    ['好吃', ['url']],
  ])
})

test('accepts nine pictures, and a new one after a picture is deleted or replaced', async () => {
  await show()
  await pick(...Array.from({ length: 12 }, (_, index) => `file:///${index}.jpg`))
  expect(screen.queryByLabelText('添加图片')).toBeNull()
  const deleteButtons = screen.getAllByLabelText('删除图片')
  expect(deleteButtons).toHaveLength(9)
  fireEvent.press(deleteButtons[8])
  await pick('file:///new.jpg')
  expect(openImage).toHaveBeenLastCalledWith(1)

  for (let upload = 0; upload < 8; upload++) await answer(upload, { code: 0, data: `url${upload}` })
  await answer(8, { code: 0, data: 'new' })
  openImage.mockResolvedValueOnce(['file:///changed.jpg'])
  await act(async () => void fireEvent.press(screen.getAllByLabelText('更换图片')[0]))
  await answer(9, { code: 0, data: 'changed' })
  await tap('发布')
  expect(publish.mock.calls[0][1]).toEqual(['changed', 'url1', 'url2', 'url3', 'url4', 'url5', 'url6', 'url7', 'new'])
})

test('doesn’t re-render the pictures while the user types', async () => {
  await show()
  await pick('file:///1.jpg', 'file:///2.jpg')
  const renderPicture = jest.spyOn(imageInput, 'ImageInput')
  type('好吃')
  expect(renderPicture).not.toHaveBeenCalled()
})

test('opens the picker on mount if asked to', async () => {
  openImage.mockResolvedValueOnce(['file:///1.jpg'])
  await show(<Form opensPicker />)
  expect(openImage).toHaveBeenCalledWith(9)
  expect(sent).toHaveLength(1)
})
