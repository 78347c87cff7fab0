import { render, screen } from '@testing-library/react-native'
import { Badge } from './Badge'

beforeEach(() => jest.useFakeTimers())

test.each([
  [7, '7'],
  [99, '99'],
  [100, '···'],
])('shows the number %j as %s', (number, text) => {
  render(<Badge number={number} />)
  expect(screen.getByText(text)).toBeTruthy()
})

test('renders nothing if the number is 0 or missing, not even a dot', () => {
  for (const number of [0, undefined]) {
    expect(render(<Badge number={number} numberHidden />).toJSON()).toBeNull()
  }
})
