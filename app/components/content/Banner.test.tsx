import { fireEvent, render, screen } from '@testing-library/react-native'
import { analyseModule } from '@/core/errors/analyseModule'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { toImmutable } from '@/core/util/immutable'
import { Banner } from './Banner'

const slides = toImmutable([
  { key: 1, image: 'https://a.test/1?750X420', link: '/recipe/1', title: '曲奇' },
  { key: 2, image: 'https://a.test/2', link: '', title: '' },
])

test('a slide opens its link, or a preview of all pictures if it has no link', () => {
  jest.spyOn(page, 'getCurrentUrl').mockReturnValue('/index')
  const go = jest.spyOn(page, 'go').mockImplementation()
  const track = jest.spyOn(analyseModule, 'trackEventWithMap').mockImplementation()
  const preview = jest.spyOn(dialog, 'previewImage').mockImplementation()
  const onPress = jest.fn()
  render(<Banner itemsData={slides} onPress={onPress} />)

  fireEvent.press(screen.getAllByLabelText('曲奇')[0])
  expect(go).toHaveBeenCalledWith('/recipe/1')
  expect(track).toHaveBeenCalledWith('click_banner', { page: '/index' })
  expect(onPress).toHaveBeenCalledWith('/recipe/1')

  fireEvent.press(screen.getAllByLabelText('查看大图')[0])
  expect(preview).toHaveBeenCalledWith([{ url: 'https://a.test/1?750X420' }, { url: 'https://a.test/2' }], 1)
})
