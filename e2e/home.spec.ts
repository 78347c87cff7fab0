import { expect, test } from './fixtures'
import { pushScreen, scrollTo } from './pageHelpers'

test('loads more of the feed on scrolling, and keeps its tabs at the top', async ({ page }) => {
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

test('restores the scroll position of the feed after several screens were opened above it', async ({ page }) => {
  await page.goto('/')
  await scrollTo(page, '玛格丽特披萨')
  const recipes = ['/recipe/1001', '/recipe/1002', '/recipe/1003']
  for (const recipe of recipes) await pushScreen(page, recipe)
  await expect(page.getByText('本周食单')).toHaveCount(0)
  for (const _ of recipes) await page.goBack()
  await expect(page.getByText('玛格丽特披萨')).toBeInViewport()
})

test('lets the user retry when the home page fails to load', async ({ page, service }) => {
  const paths = ['/api/v2/index/get', '/api/recommend/getIndexSelect']
  for (const path of paths) await service.overrideResponse(path, { code: 1, msg: '烤箱太忙了' })
  await page.goto('/')
  await expect(page.getByText('烤箱太忙了').first()).toBeVisible()
  const retry = page.getByText('加载失败，点击重试')
  await expect(retry).toBeVisible()
  for (const path of paths) await service.overrideResponse(path, {})
  await retry.click()
  await expect(page.getByText('本周食单')).toBeVisible()
  await page.getByText('原味戚风').scrollIntoViewIfNeeded()
})

test('lets the user switch tabs while one of them is still loading', async ({ page, service }) => {
  await service.overrideResponse('/api/feed/getMustDo', { delay: 3000 })
  await page.goto('/')
  await page.getByText('原味戚风').scrollIntoViewIfNeeded()
  await page.getByText('新手', { exact: true }).click()
  await expect(page.getByText('原味戚风')).toBeHidden()
  await page.getByText('面包圈').click()
  await expect(page.getByText('蜂蜜黄油吐司').first()).toBeInViewport()
})

test('does not move the tabs when the courses load late', async ({ page, service }) => {
  await service.overrideResponse('/api/recommend/get', { delay: 1500 })
  await page.goto('/')
  const tabs = page.getByText('新手', { exact: true })
  const place = await tabs.boundingBox()
  await expect(page.getByText(/在学/).first()).toBeAttached()
  expect(await tabs.boundingBox()).toEqual(place)
})

test('loads the tabs of the community circles on return to the home page if that failed at first', async ({
  page,
  service,
}) => {
  await service.overrideResponse('/api/community/getTag', { code: 1, msg: '烤箱太忙了' })
  await page.goto('/')
  await expect(page.getByText('烤箱太忙了')).toBeVisible()
  await service.reset()
  await pushScreen(page, '/recipe/1001')
  await page.goBack()
  await expect(page.getByText('面包圈')).toBeAttached()
})

test('shows icons that have no link, and opens a popup only on the home page', async ({ page, service }) => {
  const icon = { categoryItemId: 1, link: null, title: '敬请期待', image: '' }
  await service.overrideResponse('/api/v2/index/get', {
    data: { isNewbie: 2, category: [{ categoryId: 1, style: 2, item: [icon] }] },
  })
  await service.overrideResponse('/api/remind/getPopups', { data: [{ image: '', url: '/recipe/1002' }] })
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

test('opens automatic popups one at a time, and each only on its own page', async ({ page, service }) => {
  await service.logIn()
  await service.overrideResponse('/api/appmsg/getupdate', { data: { lastVersion: '99.0.0' } })
  const guide = page.locator('img[src*="groupbuy.joinRemind"]')
  const refusals = page.getByText(/^(以后|下次)再说$/).filter({ visible: true })
  // On the third start, the app asks for a rating.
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

test('hides a card or section that has invalid data, and still shows the rest of the home page', {
  tag: '@faults',
}, async ({ page }) => {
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
