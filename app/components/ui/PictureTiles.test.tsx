import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { imagePicker } from '@/core/upload/imagePicker'
import { PictureTiles } from './PictureTiles'

test('a picture that is replaced once more keeps the one that the service has by then, not an older one', async () => {
  jest.spyOn(imagePicker, 'openImage').mockResolvedValue(['file:///third.jpg'] as never)
  const pictures = [{ key: 'a', url: 'second.jpg', former: 'first.jpg' }]
  const onChange = jest.fn()
  render(<PictureTiles pictures={pictures} onChange={onChange} />)
  await act(async () => void fireEvent.press(screen.getByLabelText('更换图片')))
  expect(onChange.mock.lastCall[0](pictures)).toMatchObject([{ localUri: 'file:///third.jpg', former: 'second.jpg' }])
})
