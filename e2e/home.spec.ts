import { expect, test } from './app'
import { openAbove, scrollTo } from './page'

test('the feed goes on for as long as one scrolls, and its tabs stay at the top', async ({ page }) => {
  await page.goto('/')
  await scrollTo(page, '烤箱温度计值得买吗')
  await expect(page.getByText('每日签到')).not.toBeInViewport()

  await page.getByText('面包圈').click()
  await expect(page.getByText('蜂蜜黄油吐司').first()).toBeInViewport()
  await page.getByText('精选', { exact: true }).click()
  await expect(page.getByText('原味戚风')).toBeInViewport()
  await page.getByText('原味戚风').click()
  await expect(page).toHaveURL('/recipe/1001')
})

test('who comes back from far finds the feed where it was', async ({ page }) => {
  await page.goto('/')
  await scrollTo(page, '玛格丽特披萨')
  const recipes = ['/recipe/1001', '/recipe/1002', '/recipe/1003']
  for (const recipe of recipes) await openAbove(page, recipe)
  await expect(page.getByText('本周食单')).toHaveCount(0)
  for (const _ of recipes) await page.goBack()
  await expect(page.getByText('玛格丽特披萨')).toBeInViewport()
})

test('a home page that the service refuses can be tried again', async ({ page, service }) => {
  const paths = ['/api/v2/index/get', '/api/recommend/getIndexSelect']
  for (const path of paths) await service.trouble(path, { code: 1, msg: '烤箱太忙了' })
  await page.goto('/')
  await expect(page.getByText('烤箱太忙了').first()).toBeVisible()
  const retry = page.getByText('加载失败，点击重试')
  await expect(retry).toBeVisible()
  for (const path of paths) await service.trouble(path, {})
  await retry.click()
  await expect(page.getByText('本周食单')).toBeVisible()
  await page.getByText('原味戚风').scrollIntoViewIfNeeded()
})

test('a slow tab leaves the others usable', async ({ page, service }) => {
  await service.trouble('/api/feed/getMustDo', { delay: 3000 })
  await page.goto('/')
  await page.getByText('原味戚风').scrollIntoViewIfNeeded()
  await page.getByText('新手', { exact: true }).click()
  await expect(page.getByText('原味戚风')).toBeHidden()
  await page.getByText('面包圈').click()
  await expect(page.getByText('蜂蜜黄油吐司').first()).toBeInViewport()
})

test('courses that come late push nothing away', async ({ page, service }) => {
  await service.trouble('/api/recommend/get', { delay: 1500 })
  await page.goto('/')
  const tabs = page.getByText('新手', { exact: true })
  const place = await tabs.boundingBox()
  await expect(page.getByText(/在学/).first()).toBeAttached()
  expect(await tabs.boundingBox()).toEqual(place)
})

test('circles that were missing at the start come with the return to the home page', async ({ page, service }) => {
  await service.trouble('/api/community/getTag', { code: 1, msg: '烤箱太忙了' })
  await page.goto('/')
  await expect(page.getByText('烤箱太忙了')).toBeVisible()
  await service.reset()
  await openAbove(page, '/recipe/1001')
  await page.goBack()
  await expect(page.getByText('面包圈')).toBeAttached()
})

test('an icon that leads nowhere is shown all the same, and a popup waits for the home page', async ({
  page,
  service,
}) => {
  const icon = { categoryItemId: 1, link: null, title: '敬请期待', image: '' }
  await service.trouble('/api/v2/index/get', {
    data: { isNewbie: 2, category: [{ categoryId: 1, style: 2, item: [icon] }] },
  })
  await service.trouble('/api/remind/getPopups', { data: [{ image: '', url: '/recipe/1002' }] })
  await page.goto('/recipe/1001')
  const popup = page.getByText('立即参与')
  await expect(page.getByLabel('分享')).toBeVisible()
  await page.waitForTimeout(500)
  await expect(popup).toHaveCount(0)

  await page.goBack()
  await popup.click()
  await expect(page).toHaveURL('/recipe/1002')
  await page.goBack()
  await page.getByText('敬请期待').click()
  await expect(page).toHaveURL('/')
  await expect(popup).toHaveCount(0)
})

test('what opens by itself comes one at a time, and only in front of its own page', async ({ page, service }) => {
  await service.logIn()
  await service.trouble('/api/appmsg/getupdate', { data: { lastVersion: '99.0.0' } })
  const guide = page.locator('img[src*="groupbuy.joinRemind"]')
  const refusals = page.getByText(/^(以后|下次)再说$/).filter({ visible: true })
  // The third start asks how the app is liked.
  for (const address of ['/', '/', '/groupbuy/16201']) {
    const isCounted = page.waitForResponse('**/api/appmsg/getupdate*')
    await page.goto(address)
    await isCounted
  }
  await guide.click()
  await expect(guide).toBeHidden()
  await page.getByText('立即拼团').click()
  await page.getByText('取消').click()
  await expect(refusals).toHaveCount(0)

  await page.goBack()
  await expect(refusals).toHaveCount(1)
  const first = page.getByText((await refusals.textContent()) ?? '')
  await first.click()
  await expect(first).toBeHidden()
  await refusals.click()
  await expect(refusals).toHaveCount(0)
})

test('an odd record costs its card or block, not the home page', { tag: '@faults' }, async ({ page }) => {
  await page.route(/api\/(v2\/index\/get|recommend\/getIndexSelect)/, async (route) => {
    const response = await route.fetch()
    const { data, ...answer } = await response.json()
    if (data.category) Object.assign(data.category[0], { item: null })
    else Object.assign(data.data[0], { coverImage: {}, coverTitle: {} })
    await route.fulfill({ response, json: { ...answer, data } })
  })
  await page.goto('/')
  await expect(page.getByText('本周食单')).toBeVisible()
  await scrollTo(page, '玛格丽特披萨')
})
