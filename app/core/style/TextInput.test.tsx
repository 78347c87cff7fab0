import { render, screen } from '@testing-library/react-native'
import { TextInput } from './TextInput'

test('has no padding, unless its style adds some', () => {
  render(<TextInput testID="field" style={{ paddingLeft: 8 }} />)
  expect(screen.getByTestId('field')).toHaveStyle({ padding: 0, paddingLeft: 8 })
})
