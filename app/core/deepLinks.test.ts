import { page } from '@/core/page/page'
import { HOST } from '@/core/router/hosts'
import { _handleInitialLink } from './deepLinks'

jest.mock('@/platform/links', () => {
  Object.assign(globalThis, { location: new URL('https://app.test/recipe/5?from=home') })
  return jest.requireActual('@/platform/links.web')
})

test('a browser opens the page in its address bar, also if the app isn’t on the website’s host', async () => {
  const open = jest.spyOn(page, 'openFromOutside').mockResolvedValue(true)
  _handleInitialLink()
  await Promise.resolve()
  expect(open).toHaveBeenCalledWith(`${HOST}/recipe/5?from=home`)
})
