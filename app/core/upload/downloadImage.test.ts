import { gallery } from '@/platform/gallery'
import { downloadImage } from './downloadImage'

jest.mock('@/platform/gallery', () => ({
  gallery: { hasPermission: jest.fn(async () => false), requestPermission: jest.fn(), save: jest.fn() },
}))

const { requestPermission, save } = jest.mocked(gallery)

test('a picture is saved once the user has allowed it, with an explanation while the system asks', async () => {
  const showTip = jest.fn()
  requestPermission.mockImplementationOnce(async () => {
    expect(showTip).toHaveBeenLastCalledWith(expect.stringContaining('权限申请说明\n'))
    return true
  })
  await downloadImage('https://example.com/cake.jpg', showTip)
  expect(showTip).toHaveBeenLastCalledWith('')
  expect(save).toHaveBeenCalledWith('https://example.com/cake.jpg')
})

test('a refused permission is told, and nothing is loaded', async () => {
  save.mockClear()
  requestPermission.mockResolvedValueOnce(false)
  await expect(downloadImage('https://example.com/cake.jpg')).rejects.toMatchObject({ message: '请打开权限' })
  expect(save).not.toHaveBeenCalled()
})
