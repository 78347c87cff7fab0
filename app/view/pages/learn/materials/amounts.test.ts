import { getMouldFactor, getQuantityFactor, scaleAmount, splitAmount, stepQuantity } from './amounts'

test.each([
  ['100g', 1.5, '150g'],
  ['25g', 1.5, '37.5g'],
  ['1.50kg', 2, '3kg'],
  ['8.2g', 0.5, '4.1g'],
  ['300g', getQuantityFactor('1', 3), '100g'],
  ['4.32g', 3, '13.0g'],
  ['12.05g', 1.0001, '12g'],
  ['2-3个', 2, '4-6个'],
  ['100g ~ 120g', 0.5, '50g ~ 60g'],
  ['1个 (约50-60g)', 2, '2个 (约50-60g)'],
  ['1,500g', 2, '3000g'],
  ['1,000-1,200g', 1.5, '1500-1800g'],
  ['1.50kg', 1, '1.50kg'],
  ['适量', 3, '适量'],
  [undefined, 3, ''],
])('%s times %d is %s', (weight, factor, shown) => {
  expect(scaleAmount(weight, factor)).toBe(shown)
})

test('changing the quantity and changing it back restores the original amounts', () => {
  let entered = '1'
  for (const difference of [0.1, 0.1, 0.1, -0.1, -0.1, -0.1]) entered = stepQuantity(entered, difference)
  expect(getQuantityFactor(entered, 1)).toBe(1)
  expect(stepQuantity('1', -2)).toBe('0')
  expect(stepQuantity('', 0.5)).toBe('0.5')
  for (const nothing of ['', '0', '个', '-2']) expect(getQuantityFactor(nothing, 4)).toBe(1)
})

test('converts the amounts by the area of the baking mold', () => {
  const course = { length: 20, width: 20 }
  expect(getMouldFactor({ length: 30, width: 20 }, course)).toBe(1.5)
  expect(getMouldFactor({ length: 10, width: 40 }, course)).toBe(1)
  expect(getMouldFactor({ length: 0, width: 20 }, course)).toBe(1)
  expect(getMouldFactor(course, { length: splitAmount('方形').value, width: 20 })).toBe(1)
})
