import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import * as navigation from '@/core/navigation/useIsScreenFocused'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { HtmlWebView } from './HtmlWebView'

const webView = () => screen.UNSAFE_getByType('WebView' as never)
const send = (fact: object) => fireEvent(webView(), 'message', { nativeEvent: { data: JSON.stringify(fact) } })
/** Sends a message as the document's own script does: with the secret key that is part of the script. */
const report = (fact: object) => send({ ...fact, key: /key: '(.+?)'/.exec(webView().props.source.html)?.[1] })

async function show(text: ReactElement) {
  render(text)
  await waitFor(webView)
}

test('is as high as its content, and opens the screen for a pressed link', async () => {
  const go = jest.spyOn(page, 'go').mockImplementation()
  await show(<HtmlWebView html="<p>a</p>" width={300} />)
  report({ height: 600 })
  expect(screen.root).toHaveStyle({ width: 300, height: 600 })
  report({ link: '/recipe/1' })
  expect(go).toHaveBeenCalledWith('/recipe/1')
  // A message without the key, as an embedded video player may send it.
  send({ link: '/recipe/2' })
  expect(go).toHaveBeenCalledTimes(1)
})

test('keeps the height of its style if autoHeight is false', async () => {
  await show(<HtmlWebView html="<p>a</p>" width={300} autoHeight={false} style={{ height: 80 }} />)
  report({ height: 600 })
  expect(screen.root).toHaveStyle({ height: 80 })
})

test('sanitizes and styles the HTML, and does not load it again on a re-render', async () => {
  const html = '<embed src="https://v.qq.com/x/page/a1.html"/><img src="/cdn/a.png" onerror="b()"><p>c</p>'
  const text = () => <HtmlWebView html={html} width={300} replaceTagStyle={common.webViewReplaceTagStyle} />
  await show(text())
  const { source } = webView().props
  expect(source.html).toMatch(/<iframe [^>]*src="https:\/\/v\.qq\.com\/iframe\/player\.html\?vid=a1/)
  expect(source.html).toContain('<p style="color: #313131;')
  expect(source.html).not.toContain('onerror')

  screen.rerender(text())
  expect(webView().props.source).toBe(source)
})

test('renders no web view for empty HTML', async () => {
  await show(<HtmlWebView html="<p>a</p>" width={300} />)
  screen.rerender(<HtmlWebView html="" width={300} />)
  expect(screen.UNSAFE_queryByType('WebView' as never)).toBeNull()
})

test('removes a video while another screen is on top, so that its sound stops', async () => {
  const isInFront = jest.spyOn(navigation, 'useIsScreenFocused').mockReturnValue(true)
  const text = () => <HtmlWebView html="<p>a</p><video src='/a.mp4' controls></video>" width={300} />
  await show(text())
  report({ height: 600 })
  isInFront.mockReturnValue(false)
  screen.rerender(text())
  expect(screen.UNSAFE_queryByType('WebView' as never)).toBeNull()
  expect(screen.root).toHaveStyle({ height: 600 })
  isInFront.mockReturnValue(true)
  screen.rerender(text())
  await waitFor(webView)
})
