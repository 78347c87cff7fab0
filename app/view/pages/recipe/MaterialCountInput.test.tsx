import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { message } from '@/core/util/message'
import { MaterialCountInput } from './MaterialCountInput'

jest.mock('@/core/util/message')
jest.useFakeTimers()

const field = () => screen.getByLabelText('份量')
const press = (label: string) => fireEvent.press(screen.getByLabelText(label))
const type = (text: string) => fireEvent.changeText(field(), text)

function setUp() {
  const changeQuantity = jest.fn(() => Promise.resolve())
  const draw = (quantity: number) => (
    <MaterialCountInput quantity={quantity} unit="份" changeQuantity={changeQuantity} />
  )
  render(draw(2))
  return {
    changeQuantity,
    pause: () => act(() => jest.advanceTimersByTimeAsync(1000)),
    setQuantity: (quantity: number) => screen.rerender(draw(quantity)),
  }
}

test('reports several quick changes once, and shows the former number again if the amounts do not change', async () => {
  const { changeQuantity, pause, setQuantity } = setUp()
  for (const _ of [3, 4, 5]) press('增加份量')
  expect(field().props.value).toBe('5')
  await pause()
  expect(changeQuantity.mock.calls).toEqual([['5']])
  // `quantity` is still 2, as after a failed request.
  expect(field().props.value).toBe('2')
  setQuantity(8)
  expect(field().props.value).toBe('8')
})

test('accepts only whole numbers from 1 to 999', async () => {
  const { changeQuantity, pause } = setUp()
  for (const text of ['0', '1000', '2a', '-1', '1.5']) type(text)
  expect(message).toHaveBeenCalledTimes(5)
  expect(field().props.value).toBe('2')
  type('1')
  press('减少份量')
  expect(field().props.value).toBe('1')
  type('999')
  press('增加份量')
  expect(field().props.value).toBe('999')

  // If the field is empty, the buttons start from `quantity`, which is still 2.
  type('')
  press('增加份量')
  await pause()
  expect(changeQuantity.mock.calls).toEqual([['3']])
})
