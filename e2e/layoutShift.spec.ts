import { expect, test } from './fixtures'
import { locateOnTopScreen, waitForNetworkIdle } from './pageHelpers'

/**
 * Pages whose upper part may load later than the part below it, and would then push that down while the user is about
 * to tap it. `above` and `below` are texts in the two parts. `late` is the endpoint for the upper part.
 */
const pages = [
  {
    address: `/search/detail/${encodeURIComponent('戚风')}`,
    late: '/api/search/getMoreCourse',
    above: '从零开始做戚风：一次讲透打发与翻拌',
    below: '原味戚风',
  },
  { address: '/newbie', late: '/api/education/getNewbieGuideIndex', above: '直播预告', below: '技巧百科' },
  { address: '/show/recipe', late: '/api/feed/getCategory', above: '厨房话题', below: '学堂作业' },
]

for (const { address, late, above, below } of pages) {
  test(`does not move content that can be tapped on ${decodeURIComponent(address)}`, async ({ page, service }) => {
    await service.logIn()
    await service.overrideResponse(late, { delay: 1500 })
    await page.goto(address)
    // A trial click only waits until the element can be tapped.
    await locateOnTopScreen(page, below).click({ trial: true })
    const isThere = await locateOnTopScreen(page, above).isVisible()
    // If the environment variable LATE delays all responses, the page may show the lower part without the upper one.
    if (!process.env.LATE) expect(isThere).toBe(true)
    await waitForNetworkIdle(page)
    expect(await locateOnTopScreen(page, above).isVisible()).toBe(isThere)
  })
}
