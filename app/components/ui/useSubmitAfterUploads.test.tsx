import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { Text } from '@/core/style/Text'
import { imagePicker } from '@/core/upload/imagePicker'
import { mockUploads } from '@/testing/mockUploads'
import { ImageInput } from './ImageInput'
import { useSubmitAfterUploads } from './useSubmitAfterUploads'

const openImage = jest.spyOn(imagePicker, 'openImage') as jest.Mock
const save = jest.fn()
const sent = mockUploads()

function Form() {
  const [urls, setUrls] = useState<Record<string, string>>({ 封面: 'former' })
  const [hasCard, setCard] = useState(true)
  const [submit, isWaiting] = useSubmitAfterUploads(() => save(urls))
  return (
    <>
      {['封面', ...(hasCard ? ['老师'] : [])].map((name) => (
        <ImageInput key={name} image={urls[name]} onChange={(url) => setUrls((held) => ({ ...held, [name]: url }))}>
          <Text>{name}</Text>
        </ImageInput>
      ))}
      <Text onPress={() => setCard(false)}>不要老师</Text>
      <Text onPress={submit}>{isWaiting ? '请稍候' : '完成'}</Text>
    </>
  )
}

const tap = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)))
const answer = (upload: number, with_: object) => act(async () => sent[upload].respond(with_))

beforeEach(async () => {
  jest.clearAllMocks()
  jest.spyOn(console, 'warn').mockImplementation()
  mockUploads()
  openImage.mockResolvedValue(['file:///new.jpg'])
  render(
    <>
      <Form />
      <Dialog ref={overlays.setHost} />
    </>,
  )
  await tap('封面')
})

test('submits the form after all uploads, including pictures that are picked in the meantime', async () => {
  await tap('完成')
  await tap('老师')
  await answer(0, { code: 0, data: 'cover' })
  expect(screen.getByText('请稍候')).toBeTruthy()
  expect(save).not.toHaveBeenCalled()
  await answer(1, { code: 0, data: 'teacher' })
  expect(save.mock.calls).toEqual([[{ 封面: 'cover', 老师: 'teacher' }]])
})

test('stops waiting for a picture that is removed, and does not submit after the form has closed', async () => {
  await tap('老师')
  await tap('完成')
  await answer(0, { code: 0, data: 'cover' })
  await tap('不要老师')
  expect(save.mock.calls).toEqual([[{ 封面: 'cover' }]])

  await tap('封面')
  await tap('完成')
  screen.unmount()
  await act(async () => {})
  expect(save).toHaveBeenCalledTimes(1)
})

test('retries failed uploads, and asks the user whether to continue without a picture that fails again', async () => {
  const question = '还有图片正在上传或未上传成功，是否继续发布？'
  await answer(0, { code: 1, msg: '图片太大了' })
  await tap('完成')
  await answer(1, {})
  expect(screen.getByText(question)).toBeTruthy()
  await tap('取消')
  expect(save).not.toHaveBeenCalled()

  await tap('完成')
  await answer(2, {})
  await tap('确定')
  expect(save.mock.calls).toEqual([[{ 封面: 'former' }]])
})
