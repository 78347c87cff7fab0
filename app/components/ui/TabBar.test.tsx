import { fireEvent, render, screen } from '@testing-library/react-native'
import { TabBar, type TabBarItem } from './TabBar'

const tabs: TabBarItem[] = [{ tabLabel: '最新' }, { tabLabel: '最热' }, { tabLabel: '关注', canTouch: () => false }]

const selected = () => screen.getByRole('tab', { selected: true })

test('keeps the selected index itself, and reports the initial one to onIndexChange but not to onPress', () => {
  const onIndexChange = jest.fn()
  const onPress = jest.fn()
  render(<TabBar itemsData={tabs} defaultIndex={1} onPress={onPress} onIndexChange={onIndexChange} />)
  expect(selected()).toHaveTextContent('最热')
  fireEvent.press(screen.getByText('关注'))
  fireEvent.press(screen.getByText('最新'))
  expect(selected()).toHaveTextContent('最新')
  expect(onIndexChange.mock.calls).toEqual([[1], [0]])
  expect(onPress.mock.calls).toEqual([[0]])
})

test('if selectedIndex is set, the selection changes only with selectedIndex', () => {
  const onIndexChange = jest.fn()
  const bar = (index: number) => <TabBar itemsData={tabs} selectedIndex={index} onIndexChange={onIndexChange} />
  const { rerender } = render(bar(1))
  fireEvent.press(screen.getByText('最新'))
  expect(onIndexChange.mock.calls).toEqual([[1], [0]])
  expect(selected()).toHaveTextContent('最热')
  rerender(bar(0))
  expect(selected()).toHaveTextContent('最新')
})
