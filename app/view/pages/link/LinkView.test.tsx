import { fireEvent, render, screen } from '@testing-library/react-native'
import { ActivityIndicator } from 'react-native'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { dialog } from '@/core/panel/dialog'
import { API_HOST, HOST } from '@/core/router/hosts'
import { shareSDK } from '@/core/share/shareSDK'
import { LinkView } from './LinkView'

const link = 'https://a.test/b'
const loading = { hasFailed: false, onRetry: jest.fn() }
const renderLinkView = (link: string, title = '') =>
  render(<LinkView loading={loading} link={link} title={title} action={jest.fn()} />)
const getWebView = () => screen.UNSAFE_getByType('WebView' as never)
const browseTo = (title: string) => fireEvent(getWebView(), 'navigationStateChange', { title, loading: true })

function pressShareButton() {
  fireEvent.press(screen.getByLabelText('分享'))
  return shareSDK.getConfig()
}

beforeEach(() => {
  jest.spyOn(dialog, 'openShare').mockImplementation()
  jest.spyOn(rootNavigator, 'getAddress').mockReturnValue('/link/12')
})

test('shares the first URL, with the title of the current web page', () => {
  renderLinkView(link)
  expect(pressShareButton()).toEqual({ title: 'Panquo', link })
  browseTo('烤箱')
  browseTo('')
  expect(pressShareButton()).toEqual({ title: '烤箱', link })
})

test('shares a short link with the title that the server has for it', () => {
  renderLinkView(link, '选购指南')
  browseTo('烤箱')
  expect(pressShareButton()).toEqual({ title: '选购指南', link: `${HOST}/link/12` })
})

test('removes the spinner when a load has failed, so that the retry button can be tapped', () => {
  renderLinkView(link)
  browseTo('')
  expect(screen.UNSAFE_queryByType(ActivityIndicator)).not.toBeNull()
  fireEvent(getWebView(), 'loadEnd')
  expect(screen.UNSAFE_queryByType(ActivityIndicator)).toBeNull()
})

test.each([
  'ftp://a.test/b',
  'file:///etc/hosts',
  'javascript:alert(1)',
  `${API_HOST}/login/deleteAccount?uuid=a&csrfToken=b`,
  `${API_HOST}/login/deleteAccount?uuid=%zz&csrf%54o\nken=b`,
])('does not load %s', (address) => {
  renderLinkView(address)
  expect(screen.UNSAFE_queryByType('WebView' as never)).toBeNull()
  expect(screen.getByText('轻触屏幕重新加载')).toBeVisible()
})
