import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ImageManipulator } from 'expo-image-manipulator'
import { overlays } from '@/core/overlay/overlays'
import { toast } from '@/platform/toast'
import { cropPicture } from './CropView'

jest.mock('react-native-zoom-toolkit', () => ({ CropZoom: 'CropZoom' }))
jest.mock('expo-image-manipulator', () => ({ ImageManipulator: { manipulate: jest.fn() }, SaveFormat: {} }))

const options = { width: 100, height: 100, ratioX: 1, ratioY: 1 }

test('shows a message if a picture cannot be decoded, either when it is opened or when it is cropped', async () => {
  const open = jest.spyOn(overlays, 'showView').mockReturnValue(1)
  const close = jest.spyOn(overlays, 'hideView')
  // Phones report this size for a picture in a format that they don't support.
  await expect(cropPicture({ uri: 'a', width: -1, height: -1 }, options)).rejects.toThrow('无法打开')
  expect(open).not.toHaveBeenCalled()

  jest.spyOn(console, 'warn').mockImplementation()
  jest.mocked(ImageManipulator.manipulate).mockImplementation(() => {
    throw new Error('out of memory')
  })
  cropPicture({ uri: 'a', width: 9000, height: 12000 }, options).catch(() => {})
  render(open.mock.calls[0][0].view, { createNodeMock: () => ({ crop: () => ({}) }) })
  await act(async () => fireEvent.press(screen.getByText('确定')))
  expect(toast.show).toHaveBeenCalledWith(expect.stringContaining('无法打开'))
  expect(close).toHaveBeenCalled()
})
