import { getPageType } from './getPageType'

test.each([
  [2, 5, '/recipe/5'],
  ['14', 5, '/collection/5/recipe'],
  [16, 7, '/newbie/video?contentId=7'],
  [1, undefined, '/article/'],
  [9, 5, undefined],
])('content of type %s with id %s opens %s', (type, id, path) => {
  expect(getPageType(type, id)).toBe(path)
})
