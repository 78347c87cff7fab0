import { launchImageLibraryAsync } from 'expo-image-picker'
import { message } from '@/core/util/message'
import { handlePickErrors } from './handlePickErrors'
import { imagePicker } from './imagePicker'

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }))
jest.mock('@/core/util/message')

test('tells the user if the phone cannot read the picked file, but nothing if they pick none', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  const change = jest.fn()
  const pick = handlePickErrors(async () => change(await imagePicker.openImage(1)))
  // E.g. a photo that is only in the cloud, while the phone is offline.
  jest.mocked(launchImageLibraryAsync).mockRejectedValueOnce(new Error('Failed to read the file'))
  await pick()
  expect(message).toHaveBeenLastCalledWith(expect.stringContaining('无法打开'))
  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({ canceled: true, assets: null })
  await pick()
  expect(message).toHaveBeenLastCalledWith('')
  expect(change).not.toHaveBeenCalled()
})
