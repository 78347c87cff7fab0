import { render, screen } from '@testing-library/react-native'
import { TextInput } from './TextInput'

test("a field has the room around its text that its page gives it, and none of the phone's", () => {
  render(<TextInput testID="field" style={{ paddingLeft: 8 }} />)
  expect(screen.getByTestId('field')).toHaveStyle({ padding: 0, paddingLeft: 8 })
})
