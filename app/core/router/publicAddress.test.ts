import { HOST } from './hosts'
import { isSameAddress, toShareUrl } from './publicAddress'

test.each([
  ['pqo://app/lesson?contentId=5', `${HOST}/lesson?contentId=5`],
  ['/search/detail/a?keyword=%25E7', `${HOST}/search/detail/a?keyword=%25E7`],
  ['index', `${HOST}/`],
  [`${HOST}/live/lesson/5?inviteToken=a&from=b`, `${HOST}/live/lesson/5?from=b`],
  ['pqo://app/live/lesson/5?inviteToken=a', `${HOST}/live/lesson/5`],
  [`${HOST}/auth?phone=1&securityCode=2#top`, `${HOST}/auth`],
  // Parameters of other websites stay, even if they have the name of a secret one.
  ['https://example.org/a?code=1#b', 'https://example.org/a?code=1#b'],
])('shares %s as %s', (address, shared) => {
  expect(toShareUrl(address)).toBe(shared)
})

test.each([
  ['pqo://app/dish/5', `${HOST}/dish/5/`, true],
  ['/search/detail?keyword=糖', `${HOST}/search/detail?keyword=%E7%B3%96`, true],
  ['lesson?contentId=5', 'lesson?contentId=6', false],
  ['dish/5', 'recipe/5', false],
])('whether %s and %s open the same screen: %s', (one, other, isSame) => {
  expect(isSameAddress(one, other)).toBe(isSame)
})
