/*
 * Walks one form through a user's whole attempt: three empty fields in turn, then three saves that
 * fail, are refused and succeed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { BusinessError } from '@/core/errors/BusinessError'
import { toast } from '@/platform/toast'
import { AddressForm } from './AddressForm'

/**
 * The async `act` lets the promise from `confirm` settle before the next expectation runs.
 */
const save = () => act(async () => fireEvent.press(screen.getByText('保存')))
const type = (placeholder: string, text: string) => fireEvent.changeText(screen.getByPlaceholderText(placeholder), text)

test('reports the first empty field, and closes only if the address was saved', async () => {
  const confirm = jest.fn().mockRejectedValueOnce(new BusinessError('地址不在配送范围'))
  const back = jest.fn()
  render(<AddressForm confirm={confirm} back={back} />)
  await save()
  expect(toast.show).toHaveBeenLastCalledWith('请填写你的姓名')
  type('填写你的名字', '小麦')
  await save()
  expect(toast.show).toHaveBeenLastCalledWith('请填写你的手机号')
  type('填写你的11位手机号', '138')
  await save()
  expect(toast.show).toHaveBeenLastCalledWith('请填写你的详细地址')
  type('填写你的详细地址', '静安区')

  // All fields are filled, so this is the first press that reaches `confirm`, which rejects.
  await save()
  expect(toast.show).toHaveBeenLastCalledWith('地址不在配送范围')
  confirm.mockResolvedValueOnce(false)
  await save()
  expect(back).not.toHaveBeenCalled()
  expect(screen.getByDisplayValue('静安区')).toBeTruthy()

  // Both one-time results are used up, so `confirm` returns undefined, which counts as saved.
  await save()
  expect(confirm).toHaveBeenLastCalledWith({ receiver: '小麦', phone: '138', address: '静安区' })
  expect(back).toHaveBeenCalledTimes(1)
})
