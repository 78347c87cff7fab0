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
])('reads the image size from the end of a URL: %s', (suffix, size) => {
  expect(getSizeFromUri(picture + suffix)).toEqual(size)
})

test('scales a size down to fit, but never up', () => {
  expect(cutSize({ width: 400, height: 800 }, { width: 200, height: 200 })).toEqual({ width: 100, height: 200 })
  expect(cutSize({ width: 800, height: 400 }, { width: 200, height: 200 })).toEqual({ width: 200, height: 100 })
  expect(cutSize({ width: 80, height: 40 }, { width: 200, height: 200 })).toEqual({ width: 80, height: 40 })
})

test('rounds all widths to one of five', () => {
  expect([1, 216, 217, 1080, 2000, Number.NaN].map(getDegreeWidth)).toEqual([216, 216, 432, 1080, 1080, 1080])
})

test.each([
  ['750X1000', { width: 180 }, '&imageView2/1/w/432/h/576'],
  ['750X1000', { height: 240 }, '&imageView2/1/w/432/h/576'],
  ['750X1000', { width: 400 }, '&imageView2/1/w/750/h/999'],
  ['2000X1000', { width: 600 }, '&imageView2/1/w/1080/h/540'],
  ['500X500', { width: 300 }, ''],
  ['500X500', {}, ''],
])('requests an image of %s, displayed at %j, in a suitable size', (full, display, resize) => {
  expect(handleQiniuImage(`${picture}?${full}`, display)).toBe(`${picture}?${full}${resize}`)
})

test('does not change the URLs of images on other hosts', () => {
  const foreign = 'https://example.com/panquo.test/cake.jpg?750X1000'
  expect(handleQiniuImage(foreign, { width: 180 })).toBe(foreign)
})
