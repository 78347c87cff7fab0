/*
 * Tests the profile screens: a member's own works, following and reporting someone else, a missing
 * user, a blocked account, and a long signature. `service.logIn` starts a test with a session in
 * place, while the local `logIn` goes through the login page after a logout. Those later logins
 * happen without a reload, so anything the app still holds from before would show. Server failures
 * are set before the action that meets them and lifted with an empty override before the retry.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { pushScreen, recordRequestPaths, scrollTo, tap, waitForAppealPage } from './pageHelpers'

/** Id of a member who has posted more dishes than recipes. */
const BAKER_CLIENT_ID = 12

/**
 * Needs the tab bar in front. For a user who is logged out, the same tap leads to the login page,
 * which is why some tests call `logIn` right after it.
 */
const openOwnPage = (page: Page) => page.getByRole('tab', { name: '我', exact: true }).click()
/** Logs the member `BAKER_CLIENT_ID` in with WeChat. Call this on the login page. */
const logIn = async (page: Page) => {
  await page.getByLabel('同意').click()
  await tap(page, '使用微信登录')
  await tap(page, '小麦')
}

test('lists the works of the user, opens their editor, and restores the scroll position on return', async ({
  page,
  service,
}) => {
  await service.logIn(BAKER_CLIENT_ID)
  await page.goto('/')
  await openOwnPage(page)
  await expect(page.getByText(/^\d+月$/).first()).toBeVisible()

  const tip = page.getByText('点此发布内容')
  await expect(tip).toBeVisible()
  await page.getByLabel('发布').last().click()
  await page.getByLabel('关闭').click()
  // Opening the publishing menu once is enough to dismiss the tip, even if nothing is published.
  await expect(tip).toBeHidden()

  await tap(page, /食谱·\d+/)
  await page.getByLabel('编辑').filter({ visible: true }).first().click()
  await expect(page).toHaveURL(/recipe\/\d+\/edit/)
  await page.goBack()

  const recipe = page.getByText('一次做两份经典黄油可颂')
  await scrollTo(page, '一次做两份经典黄油可颂')
  for (const address of ['/comment/1002', '/level']) await pushScreen(page, address)
  // With two screens above it, the list is no longer in the document. The return must therefore
  // rebuild it and restore its position, not just uncover it.
  await expect(recipe).toHaveCount(0)
  for (const address of [/comment/, /self/]) {
    // Wait for each address before the next step, so that the two steps back can't overlap.
    await page.goBack()
    await expect(page).toHaveURL(address)
  }
  await expect(recipe).toBeInViewport()
})

test('follows and reports a user, and changes nothing if the server rejects the request', async ({ page, service }) => {
  await service.logIn()
  await service.overrideResponse('/api/client/follow', { code: 1, msg: '休息一下' })
  await page.goto('/client/12')
  const follow = page.getByRole('button', { name: '+关注' })
  await follow.click()
  await expect(page.getByText('休息一下')).toBeVisible()
  await service.overrideResponse('/api/client/follow', {})
  const followers = page.getByRole('link', { name: '粉丝' })
  // The refused request must leave the count at 5031; the accepted one raises it by one to 5032.
  await expect(followers).toHaveText('5031粉丝')
  await follow.click()
  await expect(page.getByRole('button', { name: '已关注' })).toBeVisible()
  await expect(followers).toHaveText('5032粉丝')

  await page.getByLabel('分享').last().click()
  await tap(page, '举报')
  await tap(page, '广告或垃圾信息')
  await tap(page, '确定')
  await expect(page.getByText('举报成功')).toBeVisible()
  await expect(page).toHaveURL('/')
})

test('hides the share button if the user does not exist', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/client/99999')
  await expect(page.getByText('抱歉，页面无法访问')).toBeVisible()
  // Checked after the error message is visible, since the button is also absent while nothing has
  // loaded.
  await expect(page.getByLabel('分享')).toHaveCount(0)
})

test('does not show the profile of the previous user after another login, even if loading fails', async ({
  page,
  service,
}) => {
  await service.logIn(13)
  await page.goto('/')
  await openOwnPage(page)
  const former = page.getByText('给女儿做的，都用最好的黄油。')
  await expect(former).toBeVisible()
  await tap(page, '设置')
  await tap(page, '退出登录')
  await expect(page).toHaveURL('/')
  // Requires the text to be gone from the document, because a hidden screen could still contain
  // it.
  await expect(former).toHaveCount(0)

  // Fails the new user's profile, so that the app has nothing fresh to cover leftovers of the
  // previous one with.
  await service.overrideResponse('/api/v2/client/get', { code: 1, msg: '休息一下' })
  await openOwnPage(page)
  await logIn(page)
  await expect(page.getByText('抱歉，页面无法访问')).toBeVisible()
  await expect(former).toHaveCount(0)
  await service.overrideResponse('/api/v2/client/get', {})
  // Lifting the override doesn't load anything by itself; the user has to ask for another attempt.
  await tap(page, '刷新')
  await expect(page.getByText('每天一炉，慢慢变好。')).toBeVisible()
})

test('logs a blocked user out when they close the appeal, and lets them log in again', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/')
  // Set after the home page has opened, so the app learns of the block from the profile request
  // and moves to the appeal page.
  await service.overrideResponse('/api/v2/client/get', { code: 10002, msg: '账号已被限制使用' })
  await openOwnPage(page)
  await expect(page).toHaveURL('/appeal')
  await waitForAppealPage(page)
  // Lift the block before closing the appeal, or the login below would run into it again.
  await service.overrideResponse('/api/v2/client/get', {})
  await tap(page, '不需要申诉谢谢')
  await openOwnPage(page)
  await logIn(page)
  await expect(page.getByText('每天一炉，慢慢变好。')).toBeVisible()
})

test('loads the profile once each time its tab is opened', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/')
  const asked = recordRequestPaths(page, '/client/get')
  // `visit` is also the expected total: one request after the first visit, two after the second.
  for (const visit of [1, 2]) {
    // Start waiting before the tap, so that a fast response isn't missed.
    const works = page.waitForResponse(/client\/getRecipe\?/)
    await openOwnPage(page)
    await works
    // The recorded word also occurs in longer paths, such as that of `client/getRecipe`, so count
    // exact matches only.
    expect(asked.filter((path) => path === '/api/client/get')).toHaveLength(visit)
    await page.getByRole('tab', { name: '首页' }).click()
    // Wait, because the tab doesn't load again if the user returns to it right away.
    await page.waitForTimeout(1000)
  }
})

test('a long link in the signature does not run off the profile page', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/account/profile')
  await tap(page, /简\s+介/)
  // Repeating the 9 letters 12 times gives 108 characters without a space at which the line could
  // wrap.
  const link = `https://baking.example/${'sourdough'.repeat(12)}`
  await page.getByRole('textbox').fill(link)
  await tap(page, '保存')
  // Once the editor is closed, the text found below belongs to the profile page and not to the
  // input.
  await expect(page.getByRole('textbox')).toHaveCount(0)
  // A ratio of 1 requires the whole element to be in the viewport, so even a slight overflow
  // fails.
  await expect(page.getByText(link)).toBeInViewport({ ratio: 1 })
})
