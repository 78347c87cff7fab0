import { existsSync, readdirSync, readFileSync } from 'node:fs'
import type { Page, Request } from '@playwright/test'
import { expect, test } from './fixtures'
import { pushScreen } from './pageHelpers'

const areaRouteTables = readdirSync('app/view/pages').map((area) => `app/view/pages/${area}/routes.ts`)
const routeTables = ['app/view/routers.ts', ...areaRouteTables.filter((table) => existsSync(table))]

/** URL paths by route pattern, for screens that don't show a recipe. They contain ids that exist in the sample data. */
const pathsByPattern: Record<string, string> = {
  'activity/(:num)': 'activity/9904',
  'activity/candidate/(:num)': 'activity/candidate/9952',
  'activityComponent/(:num)': 'activityComponent/10001',
  'activityRank/(:num)': 'activityRank/9904',
  'allActivityWishs/(:num)': 'allActivityWishs/9944',
  allLessons: 'allLessons?type=client&contentId=12',
  'answer/(:num)': 'answer/6001',
  'answer/edit/(:num)': 'answer/edit/5001',
  'answer/invitation/(:num)': 'answer/invitation/5001',
  'article/(:num)': 'article/7001',
  'artifact/(:num)': 'artifact/16102',
  assistanceActivity: 'assistanceActivity?contentId=8502&clientId=11',
  'bakingCircle/(:num)': 'bakingCircle/31',
  'client/(:num)': 'client/12',
  'collect/(:num)': 'collect/11',
  'collect/video/(:num)': 'collect/video/4801',
  'collection/(:num)': 'collection/9001',
  'collection/(:num)/recipe': 'collection/9001/recipe',
  'dish/(:num)': 'dish/3001',
  dishEdit: 'dishEdit?contentId=8501',
  dishRank: 'dishRank?contentId=8501',
  'dishshow/(:num)': 'dishshow/12',
  'draft/(:num)': 'draft/11',
  'groupbuy/(:num)': 'groupbuy/16202',
  'item/(:num)': 'item/16101',
  learn: 'learn?contentId=8501',
  'learn/courseware': 'learn/courseware?contentId=8501',
  learnSeries: 'learnSeries?contentId=8541',
  lesson: 'lesson?contentId=8501',
  'lesson/faq/search': 'lesson/faq/search?contentId=8501',
  lessonCart: 'lessonCart?contentId=8501',
  lessonRate: 'lessonRate?contentId=8501',
  lessonSeries: 'lessonSeries?contentId=8541',
  'link/(:any)': 'link/1',
  'live/center/(:num)': 'live/center/12',
  'live/invitation/(:num)': 'live/invitation/8503',
  'live/lesson/(:num)': 'live/lesson/8503',
  'live/lesson/(:num)/edit': 'live/lesson/8503/edit',
  'live/room/(:num)': 'live/room/8503',
  'live/room/(:num)/edit': 'live/room/8503/edit',
  'live/series/(:num)': 'live/series/11508',
  'mall/item': 'mall/item?contentId=16001',
  'mall/order': 'mall/order?contentId=16901',
  'medal/(:num)': 'medal/15201',
  'newbie/video': 'newbie/video?contentId=8505',
  'notice/(:num)': 'notice/10001',
  'question/(:num)': 'question/5001',
  recipeQuestion: 'recipeQuestion?recipeContentId=1001',
  'remind/follow/(:num)': 'remind/follow/12',
  'search/client/(:num)': 'search/client/12',
  'tribe/(:num)': 'tribe/1',
  'universityDish/(:num)': 'universityDish/8109',
  universityFaq: 'universityFaq?educationCourseFaqId=8701',
  universityFaqEdit: 'universityFaqEdit?contentId=8501',
  universityFaqList: 'universityFaqList?contentId=8501',
  'universityTeacher/(:num)': 'universityTeacher/12',
  'video/(:num)': 'video/4901',
  'wishActivityDetail/(:num)': 'wishActivityDetail/10425',
  'wishActivityEdit/(:num)': 'wishActivityEdit/9944',
  'womenActivityDetail/(:num)': 'womenActivityDetail/10477',
  'womenActivityEdit/(:num)': 'womenActivityEdit/9948',
}

const getScreenPath = (pattern: string) =>
  `/${pathsByPattern[pattern] ?? pattern.replace('(:num)', '1001').replace('(:any)', encodeURIComponent('蛋糕'))}`

/**
 * Returns the patterns in a route table, except for `index`: the screen with the tabs is always open below the others.
 */
function readPatterns(table: string) {
  const keys = readFileSync(table, 'utf8').matchAll(/^ {2}(?:'(.+?)'|(\w+))[:,]/gm)
  return Array.from(keys, ([, quoted, plain]) => quoted ?? plain).filter((key) => key !== 'index')
}

/**
 * A screen counts as loaded after this number of frames without a request. It must not be lower: a response that
 * arrives while a screen slides in is rendered only after the animation, and may then cause further requests.
 */
const QUIET_FRAME_COUNT = 12

/** Returns a function that waits until the top screen has received and rendered all its responses. */
function trackRequests(page: Page) {
  let pendingCount = 0
  let isQuiet = true
  const count = (change: number) => (request: Request) => {
    if (!['fetch', 'script'].includes(request.resourceType())) return
    pendingCount += change
    isQuiet = false
  }
  page.on('request', count(1))
  page.on('requestfinished', count(-1))
  page.on('requestfailed', count(-1))
  return async () => {
    do {
      isQuiet = true
      await page.evaluate(async (frames) => {
        for (let frame = 0; frame < frames; frame++) await new Promise(requestAnimationFrame)
      }, QUIET_FRAME_COUNT)
    } while (pendingCount || !isQuiet)
  }
}

for (const table of routeTables) {
  test(`opens and closes every screen in ${table}`, async ({ page, service }) => {
    test.slow()
    await service.logIn()
    const loaded = trackRequests(page)
    await page.goto('/')
    await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
    for (const pattern of readPatterns(table)) {
      await test.step(pattern, async () => {
        await pushScreen(page, getScreenPath(pattern))
        await loaded()
        await expect(page.getByText(/页面无法访问|加载失败/)).toHaveCount(0)
        // Repeat this, because some routes open a second screen above their own.
        await expect(async () => {
          await page.goBack()
          await page.waitForURL('/', { timeout: 1000 })
        }).toPass()
      })
    }
    expect(await service.getMissingEndpoints()).toEqual([])
  })
}
