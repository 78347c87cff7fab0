import { fireEvent, render, screen } from '@testing-library/react-native'
import { SearchInputBar } from './SearchInputBar'

test('keeps the typed text until the value changes to another non-empty text', () => {
  const { rerender } = render(<SearchInputBar value="可颂" />)
  const field = screen.getByPlaceholderText('搜索食谱/食材')
  fireEvent.changeText(field, '可颂面包')
  for (const [value, text] of [
    ['可颂', '可颂面包'],
    ['', '可颂面包'],
    ['贝果', '贝果'],
  ]) {
    rerender(<SearchInputBar value={value} />)
    expect(field.props.value).toBe(text)
  }
})

test('the clear button empties the field and calls onTextChange', () => {
  const onTextChange = jest.fn()
  render(<SearchInputBar defaultValue="可颂" value="贝果" onTextChange={onTextChange} />)
  fireEvent.press(screen.getByLabelText('清空'))
  fireEvent.press(screen.getByLabelText('清空'))
  expect(onTextChange.mock.calls).toEqual([['']])
  expect(screen.queryByDisplayValue(/./)).toBeNull()
})
