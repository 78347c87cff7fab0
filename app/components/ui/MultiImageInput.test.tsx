import { NavigationRouteContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { BusinessError } from '@/core/errors/BusinessError'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { page } from '@/core/page/page'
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

test.each([
  ['closes the form if the user picks nothing at first', 'form', 1],
  ['keeps the page open that a notification has opened above the picker', 'recipe', 0],
])('%s', async (_what, front, closings) => {
  jest.spyOn(imagePicker, 'openImage').mockRejectedValue(new BusinessError())
  jest.spyOn(rootNavigator, 'getCurrentKey').mockReturnValue(front)
  const back = jest.spyOn(page, 'back').mockClear().mockResolvedValue(true)
  render(
    <NavigationRouteContext value={{ key: 'form', name: 'dish/edit' }}>
      <MultiImageInput pictures={[]} onChange={jest.fn()} opensPickerOnMount />
    </NavigationRouteContext>,
  )
  await act(async () => {})
  expect(back).toHaveBeenCalledTimes(closings)
})
