import { act, render, screen } from '@testing-library/react-native'
import * as Linking from 'expo-linking'
import { Text } from '@/core/style/Text'
import { AppView } from './AppView'
import { page } from './page/page'
import { eager, type RouterTable } from './page/routerTable'

const createTextPage = (text: string) => eager(() => <Text>{text}</Text>)

/** The link that opened the app. As on a phone, it is kept until `clearInitialURL` is called. */
let link: string | null = null
jest.spyOn(Linking, 'getLinkingURL').mockImplementation(() => link)
jest.spyOn(Linking, 'clearInitialURL').mockImplementation(() => {
  link = null
})

const settle = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 50)))

page.setRouter({
  index: [{ path: 'index', controller: createTextPage('首页') }],
  'recipe/(:num)': createTextPage('食谱'),
} as RouterTable)

test('opens each initial link once, even if the JavaScript runtime survives a closed activity', async () => {
  const start = async (next: string | null) => {
    link = next ?? link
    const { unmount } = render(<AppView />)
    await settle()
    const isOpen = screen.queryByText('食谱') !== null
    return { isOpen, unmount }
  }
  for (const [next, isOpen] of [
    ['pqo://app/recipe/5', true],
    [null, false],
    ['pqo://app/recipe/5', true],
  ] as const) {
    const started = await start(next)
    expect(started.isOpen).toBe(isOpen)
    started.unmount()
  }
})

test('works in a new activity, even if Android destroys the old one only afterwards', async () => {
  const old = render(<AppView />)
  await settle()
  const { findByText } = render(<AppView />)
  await settle()
  old.unmount()
  page.go('recipe/5')
  await findByText('食谱')
  act(() => void page.showView(<Text>已收藏</Text>))
  await findByText('已收藏')
})
