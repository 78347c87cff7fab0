import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { HtmlWebView } from './HtmlWebView'

const webView = () => screen.UNSAFE_getByType('WebView' as never)
const send = (fact: object) => fireEvent(webView(), 'message', { nativeEvent: { data: JSON.stringify(fact) } })
/** Only the document itself knows its key. */
const report = (fact: object) => send({ ...fact, key: /key: '(.+?)'/.exec(webView().props.source.html)?.[1] })

async function show(text: ReactElement) {
  render(text)
  await waitFor(webView)
}

test('the view grows to its content, and a tapped link opens its screen', async () => {
  const go = jest.spyOn(page, 'go').mockImplementation()
  await show(<HtmlWebView html="<p>a</p>" width={300} />)
  report({ height: 600 })
  expect(screen.root).toHaveStyle({ width: 300, height: 600 })
  report({ link: '/recipe/1' })
  expect(go).toHaveBeenCalledWith('/recipe/1')
  // A player inside the text.
  send({ link: '/recipe/2' })
  expect(go).toHaveBeenCalledTimes(1)
})

test('without automatic height the view keeps its own', async () => {
  await show(<HtmlWebView html="<p>a</p>" width={300} autoHeight={false} style={{ height: 80 }} />)
  report({ height: 600 })
  expect(screen.root).toHaveStyle({ height: 80 })
})

test('what is shown is clean and styled, and does not load again when its screen is redrawn', async () => {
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

test('an empty text needs no web view', async () => {
  await show(<HtmlWebView html="<p>a</p>" width={300} />)
  screen.rerender(<HtmlWebView html="" width={300} />)
  expect(screen.UNSAFE_queryByType('WebView' as never)).toBeNull()
})
