import { render, screen, userEvent } from '@testing-library/react-native'
import { AppealFields } from './AppealFields'

test.each([
  ['013800138000', '13800138000'],
  ['138 0013-8000', '13800138000'],
])('sends the code for the phone number "%s" to %s', async (typed, phone) => {
  const fetchCode = jest.fn(async () => false)
  render(<AppealFields fetchCode={fetchCode} onAppeal={jest.fn()} onCheckStatus={jest.fn()} />)
  await userEvent.paste(screen.getByPlaceholderText('手机号'), typed)
  await userEvent.press(screen.getByText(/获取手机/))
  expect(fetchCode).toHaveBeenCalledWith(phone)
})
