import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { confirm } from '@/core/dialog/confirm'
import { imagePicker } from '@/core/upload/imagePicker'
import { AddMaterialMenu } from './AddMaterialMenu'
import { uploadMedia } from './uploadMedia'

jest.mock('@/core/dialog/confirm')
jest.mock('@/core/util/delay')
jest.mock('./uploadMedia')

test('offers to add an uploaded video again after an error, without another upload', async () => {
  jest.spyOn(imagePicker, 'openVideo').mockResolvedValue(['file:///lesson.mp4'])
  jest.mocked(uploadMedia).mockResolvedValue('https://files/lesson.mp4')
  const addMaterial = jest.fn().mockResolvedValueOnce(false).mockResolvedValueOnce(true)
  render(<AddMaterialMenu educationCourseId="7" addMaterial={addMaterial} />)

  await act(async () => fireEvent.press(screen.getByText('添加视频')))
  expect(confirm).toHaveBeenCalledTimes(1)
  const [, retry] = jest.mocked(confirm).mock.calls[0]
  await act(async () => retry())
  expect(addMaterial.mock.calls).toEqual(Array(2).fill([1, 'https://files/lesson.mp4']))
  expect(uploadMedia).toHaveBeenCalledTimes(1)
  expect(confirm).toHaveBeenCalledTimes(1)
})
