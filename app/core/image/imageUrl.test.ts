import { cutSize, getDegreeWidth, getSizeFromUri, handleQiniuImage } from './imageUrl'

const picture = 'https://img.panquo.test/cake.jpg'

test.each([
  ['?750X1000', { width: 750, height: 1000 }],
  ['?300x200', { width: 300, height: 200 }],
  ['?750X100&imageView2/1/w/432/h/432', { width: 750, height: 100 }],
  ['?300X', undefined],
  ['?X200', undefined],
  ['?0X200', undefined],
  ['?300X200?', undefined],
  ['', undefined],
])('the size behind an address: %s', (suffix, size) => {
  expect(getSizeFromUri(picture + suffix)).toEqual(size)
})

test('a size shrinks to fit and never grows', () => {
  expect(cutSize({ width: 400, height: 800 }, { width: 200, height: 200 })).toEqual({ width: 100, height: 200 })
  expect(cutSize({ width: 800, height: 400 }, { width: 200, height: 200 })).toEqual({ width: 200, height: 100 })
  expect(cutSize({ width: 80, height: 40 }, { width: 200, height: 200 })).toEqual({ width: 80, height: 40 })
})

test('only five widths are ever asked for', () => {
  expect([1, 216, 217, 1080, 2000, Number.NaN].map(getDegreeWidth)).toEqual([216, 216, 432, 1080, 1080, 1080])
})

test.each([
  ['750X1000', { width: 180 }, '&imageView2/1/w/432/h/576'],
  ['750X1000', { height: 240 }, '&imageView2/1/w/432/h/576'],
  ['750X1000', { width: 400 }, '&imageView2/1/w/750/h/999'],
  ['2000X1000', { width: 600 }, '&imageView2/1/w/1080/h/540'],
  ['500X500', { width: 300 }, ''],
  ['500X500', {}, ''],
])('a picture of %s shown at %j loads in the size shown', (full, display, resize) => {
  expect(handleQiniuImage(`${picture}?${full}`, display)).toBe(`${picture}?${full}${resize}`)
})

test('pictures of other hosts stay as they are', () => {
  const foreign = 'https://example.com/panquo.test/cake.jpg?750X1000'
  expect(handleQiniuImage(foreign, { width: 180 })).toBe(foreign)
})
