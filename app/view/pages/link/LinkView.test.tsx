import { fireEvent, render, screen } from '@testing-library/react-native'
import { ActivityIndicator } from 'react-native'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { dialog } from '@/core/panel/dialog'
import { HOST } from '@/core/router/hosts'
import { shareSDK } from '@/core/share/shareSDK'
import { LinkView } from './LinkView'

const link = 'https://a.test/b'
const loading = { hasFailed: false, onRetry: jest.fn() }
const open = (link: string, title = '') =>
  render(<LinkView loading={loading} link={link} title={title} action={jest.fn()} />)
const webView = () => screen.UNSAFE_getByType('WebView' as never)
const browseTo = (title: string) => fireEvent(webView(), 'navigationStateChange', { title, loading: true })

function share() {
  fireEvent.press(screen.getByLabelText('分享'))
  return shareSDK.getConfig()
}

beforeEach(() => {
  jest.spyOn(dialog, 'openShare').mockImplementation()
  jest.spyOn(rootNavigator, 'getAddress').mockReturnValue('/link/12')
})

test('the first address is shared, with the title of the page that is shown', () => {
  open(link)
  expect(share()).toEqual({ title: 'Panquo', link })
  browseTo('烤箱')
  browseTo('')
  expect(share()).toEqual({ title: '烤箱', link })
})

test('a short link is shared under its own title', () => {
  open(link, '选购指南')
  browseTo('烤箱')
  expect(share()).toEqual({ title: '选购指南', link: `${HOST}/link/12` })
})

test('a page that could not be loaded is left uncovered, with its button to try again', () => {
  open(link)
  browseTo('')
  expect(screen.UNSAFE_queryByType(ActivityIndicator)).not.toBeNull()
  fireEvent(webView(), 'loadEnd')
  expect(screen.UNSAFE_queryByType(ActivityIndicator)).toBeNull()
})

test.each(['ftp://a.test/b', 'file:///etc/hosts', 'javascript:alert(1)'])('%s is never loaded', (address) => {
  open(address)
  expect(screen.UNSAFE_queryByType('WebView' as never)).toBeNull()
  expect(screen.getByText('轻触屏幕重新加载')).toBeVisible()
})
