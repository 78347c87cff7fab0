import { render, screen, waitFor } from '@testing-library/react-native'
import type { ReactTestRendererNode } from 'react-test-renderer'
import { HtmlContentView } from './HtmlContentView'

/** Returns the rendered text, with slashes between elements that are below each other. */
function formatNode(node: ReactTestRendererNode): string {
  if (typeof node === 'string') return node
  if (node.props.accessibilityLabel === '查看大图') return '[picture]'
  const parts = (node.children ?? []).map(formatNode).filter(Boolean)
  return parts.join(node.type === 'Text' ? '' : ' / ')
}
const getShownText = () => formatNode(screen.toJSON() as ReactTestRendererNode)

test.each([
  ['text without tags is shown as it is', '降 10 度\n再烤', '降 10 度\n再烤'],
  ['a paragraph shows its text, then its pictures', '<p>先<img src="/a">后</p>', '先后 / [picture]'],
  ['inline text between blocks is one line', '再<b>烤</b>五分钟<p>好</p>\r\n\n<p>了</p>', '再烤五分钟 / 好 / 了'],
  ['pictures in a link are shown, pictures without a URL are not', '<a><img src="/a"></a><img>', '[picture]'],
  ['line breaks are dropped only between two tags', '<p>\r\n<b>筛</b>\r\n两次</p>', '筛\r\n两次'],
  ['list items have a bullet', '<ul><li>鸡蛋</li><li>糖</li></ul>', '  •  鸡蛋 /   •  糖'],
  ['a text ends where thousands of unclosed tags would freeze the app', `先${'<b>'.repeat(30_000)}烤`, '先'],
  ['code has line numbers', '<pre><code>a\n\nb</code></pre>', '1. / a / 2. / 3. / b'],
])('%s', async (_case, value, lines) => {
  render(<HtmlContentView value={value} />)
  await waitFor(() => expect(getShownText()).toBe(lines))
})

test('shows the new text when the value changes', async () => {
  render(<HtmlContentView value="<p>旧</p>" />)
  screen.rerender(<HtmlContentView value="<p>新</p>" />)
  await waitFor(() => expect(getShownText()).toBe('新'))
  screen.rerender(<HtmlContentView value="" />)
  await waitFor(() => expect(getShownText()).toBe(''))
})
