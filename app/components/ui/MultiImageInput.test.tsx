import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { imagePicker } from '@/core/upload/imagePicker'
import { MultiImageInput } from './MultiImageInput'

test('a new picture remembers the URL of the uploaded picture that it replaces, not of an earlier one', async () => {
  jest.spyOn(imagePicker, 'openImage').mockResolvedValue(['file:///third.jpg'] as never)
  const pictures = [{ key: 'a', url: 'second.jpg', replacedUrl: 'first.jpg' }]
  const onChange = jest.fn()
  render(<MultiImageInput pictures={pictures} onChange={onChange} />)
  await act(async () => void fireEvent.press(screen.getByLabelText('更换图片')))
  expect(onChange.mock.lastCall[0](pictures)).toMatchObject([
    { localUri: 'file:///third.jpg', replacedUrl: 'second.jpg' },
  ])
})
