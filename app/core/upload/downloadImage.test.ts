import { gallery } from '@/platform/gallery'
import { downloadImage } from './downloadImage'

jest.mock('@/platform/gallery', () => ({
  gallery: { hasPermission: jest.fn(async () => false), requestPermission: jest.fn(), save: jest.fn() },
}))

const { requestPermission, save } = jest.mocked(gallery)

test('explains the permission while the system asks for it, then saves the picture from its signed URL', async () => {
  const showTip = jest.fn()
  requestPermission.mockImplementationOnce(async () => {
    expect(showTip).toHaveBeenLastCalledWith(expect.stringContaining('权限申请说明\n'))
    return true
  })
  await downloadImage('https://img.panquo.test/cake.jpg', showTip)
  expect(showTip).toHaveBeenLastCalledWith('')
  expect(save).toHaveBeenCalledWith(expect.stringContaining('/cake.jpg?sign='))
})

test('rejects and saves nothing if the user denies the permission', async () => {
  save.mockClear()
  requestPermission.mockResolvedValueOnce(false)
  await expect(downloadImage('https://example.com/cake.jpg')).rejects.toMatchObject({ message: '请打开权限' })
  expect(save).not.toHaveBeenCalled()
})
