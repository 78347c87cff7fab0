import { render, screen, userEvent } from '@testing-library/react-native'
import { PhoneNumberInput } from './PhoneNumberInput'

test('accepts a phone number that was copied from the contacts, with spaces or hyphens', async () => {
  const change = jest.fn()
  render(<PhoneNumberInput areaNum="+86" onChangeArea={jest.fn()} onChangeText={change} />)
  await userEvent.paste(screen.getByPlaceholderText('请输入手机号'), '138 0013-8000 ')
  expect(change).toHaveBeenLastCalledWith('13800138000')
})
