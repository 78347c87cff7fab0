import { launchImageLibraryAsync } from 'expo-image-picker'
import { message } from '@/core/util/message'
import { imagePicker } from './imagePicker'
import { withPickErrorMessage } from './withPickErrorMessage'

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }))
jest.mock('@/core/util/message')

const mockDelete = jest.fn()
jest.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///cache' },
  Directory: jest.fn((...path: string[]) => ({ exists: true, delete: () => mockDelete(path.join('/')) })),
}))

test('deletes the files of earlier runs of the app, but none that were picked since its start', async () => {
  const asset = { uri: 'file:///cache/ImagePicker/1.jpg', width: 1, height: 1 }
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] })
  await imagePicker.openImage(1)
  await imagePicker.openImage(1)
  expect(mockDelete.mock.calls).toEqual([['file:///cache/ImagePicker'], ['file:///cache/ImageManipulator']])
})

test('tells the user if the phone cannot read the picked file, but nothing if they pick none', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  const change = jest.fn()
  const pick = withPickErrorMessage(async () => change(await imagePicker.openImage(1)))
  // E.g. a photo that is only in the cloud, while the phone is offline.
  jest.mocked(launchImageLibraryAsync).mockRejectedValueOnce(new Error('Failed to read the file'))
  await pick()
  expect(message).toHaveBeenLastCalledWith(expect.stringContaining('无法打开'))
  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({ canceled: true, assets: null })
  await pick()
  expect(message).toHaveBeenLastCalledWith('')
  expect(change).not.toHaveBeenCalled()
})
