const load = (width: number, pixelRatio: number) => {
  let rpx = (_length?: number) => 0
  jest.isolateModules(() => {
    jest.doMock('@/platform/windowMetrics', () => ({ windowMetrics: { width, pixelRatio } }))
    rpx = require('./rpx').rpx
  })
  return rpx
}

test('converts lengths of the design to whole physical pixels', () => {
  expect(load(360, 3)(32)).toBeCloseTo(15 + 1 / 3, 10)
  expect(load(375, 2)(1)).toBe(0.5)
  expect(load(375, 3)(1)).toBeCloseTo(1 / 3, 10)
  expect(load(375, 2)(750)).toBe(375)
  expect(load(375, 2)()).toBe(0)
  expect(load(360, 3)(-10)).toBe(-4.8)
})
