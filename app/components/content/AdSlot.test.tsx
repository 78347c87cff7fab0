import { fireEvent, render, screen } from '@testing-library/react-native'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { toImmutable } from '@/core/util/immutable'
import { AdSlot } from './AdSlot'

test.each([
  ['width from the style', 'a&4&600&300', undefined, 300, 150],
  ['no width in the data, so it is square', 'a&4&0&300', undefined, 300, 300],
  ['width from the prop', 'a&4&600&300', 200, 200, 100],
])('an ad with a fixed aspect ratio has room for a caption: %s', (_case, data, width, shownWidth, shownHeight) => {
  render(<AdSlot data={data} width={width} style={width ? undefined : { width: 300 }} />)
  expect(screen.root).toHaveStyle({ width: shownWidth, height: shownHeight + rpx(150) })
})

test('an ad-network ad is as wide as the screen, and disappears and calls onDismiss when it is closed', () => {
  const onDismiss = jest.fn()
  render(<AdSlot data="a&3&0&0" onDismiss={onDismiss} />)
  expect(screen.root).toHaveStyle({ width: common.size.width })
  fireEvent.press(screen.getByLabelText('关闭广告'))
  expect(onDismiss).toHaveBeenCalledTimes(1)
  expect(screen.queryByLabelText('关闭广告')).toBeNull()
})

const banner = { type: 8, content: '/live', image: 'https://a.test/b?690X230', width: 690, height: 230 }

test('a banner ad opens its page when pressed', () => {
  const go = jest.spyOn(page, 'go').mockImplementation()
  render(<AdSlot data={toImmutable(banner)} />)
  fireEvent.press(screen.getByLabelText('广告'))
  expect(go).toHaveBeenCalledWith('/live')
})

test.each([1, 2, 5, 9])('renders nothing for ads of type %d', (type) => {
  render(<AdSlot data={toImmutable({ ...banner, type })} />)
  expect(screen.root).toBeEmptyElement()
})
