import { render, screen, waitFor } from '@testing-library/react-native'
import type { ReactTestRendererNode } from 'react-test-renderer'
import { HtmlContentView } from './HtmlContentView'

/** What stands one below the other, parted by slashes. */
function draw(node: ReactTestRendererNode): string {
  if (typeof node === 'string') return node
  if (node.props.accessibilityLabel === '查看大图') return '[picture]'
  const parts = (node.children ?? []).map(draw).filter(Boolean)
  return parts.join(node.type === 'Text' ? '' : ' / ')
}
const shown = () => draw(screen.toJSON() as ReactTestRendererNode)

test.each([
  ['text without tags is shown as it is', '降 10 度\n再烤', '降 10 度\n再烤'],
  ['a paragraph shows its text, then its pictures', '<p>先<img src="/a">后</p>', '先后 / [picture]'],
  ['what stands beside blocks is one line', '再<b>烤</b>五分钟<p>好</p>\r\n\n<p>了</p>', '再烤五分钟 / 好 / 了'],
  ['pictures in a link are shown, those without an address are not', '<a><img src="/a"></a><img>', '[picture]'],
  ['only empty line breaks of the source are dropped', '<p>\r\n<b>筛</b>\r\n两次</p>', '筛\r\n两次'],
  ['list items have a bullet', '<ul><li>鸡蛋</li><li>糖</li></ul>', '  •  鸡蛋 /   •  糖'],
  ['code has line numbers', '<pre><code>a\n\nb</code></pre>', '1. / a / 2. / 3. / b'],
])('%s', async (_case, value, lines) => {
  render(<HtmlContentView value={value} />)
  await waitFor(() => expect(shown()).toBe(lines))
})

test('another text takes the place of the first one', async () => {
  render(<HtmlContentView value="<p>旧</p>" />)
  screen.rerender(<HtmlContentView value="<p>新</p>" />)
  await waitFor(() => expect(shown()).toBe('新'))
  screen.rerender(<HtmlContentView value="" />)
  await waitFor(() => expect(shown()).toBe(''))
})
