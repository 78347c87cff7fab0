import { render, screen, userEvent } from '@testing-library/react-native'
import { PhoneNumberInput } from './PhoneNumberInput'

test.each([
  ['+86', '138 0013-8000 ', '13800138000'],
  ['+86', '\u202D+86 138 0013 8000\u202C', '13800138000'],
  ['+852', '+852 9123 4567', '91234567'],
  ['+1', '+1 (202) 555-0100', '2025550100'],
])('accepts a phone number as copied from the contacts: %s, %s', async (areaNum, copied, phone) => {
  const change = jest.fn()
  render(<PhoneNumberInput areaNum={areaNum} onChangeArea={jest.fn()} onChangeText={change} />)
  await userEvent.paste(screen.getByPlaceholderText('请输入手机号'), copied)
  expect(change).toHaveBeenLastCalledWith(phone)
})
