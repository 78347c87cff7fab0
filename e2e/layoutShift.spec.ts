import { expect, test } from './fixtures'
import { locateOnTopScreen, waitForNetworkIdle } from './pageHelpers'

/**
 * Pages on which the text `above` loads later than the text `below`, which it would push down. `late` is the endpoint
 * of the late content.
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
    // With LATE, several delayed responses can take longer than the page waits for its upper part.
    if (!process.env.LATE) expect(isThere).toBe(true)
    await waitForNetworkIdle(page)
    expect(await locateOnTopScreen(page, above).isVisible()).toBe(isThere)
  })
}
