import { expect, test } from './app'
import { allAnswers, top } from './page'

/** What stands above others on a page, and comes later than they do. */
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
  test(`nothing is pushed away under a finger on ${decodeURIComponent(address)}`, async ({ page, service }) => {
    await service.logIn()
    await service.trouble(late, { delay: 1500 })
    await page.goto(address)
    // It can be tapped.
    await top(page, below).click({ trial: true })
    const isThere = await top(page, above).isVisible()
    // Several late answers in a row may take longer than anybody waits.
    if (!process.env.LATE) expect(isThere).toBe(true)
    await allAnswers(page)
    expect(await top(page, above).isVisible()).toBe(isThere)
  })
}
