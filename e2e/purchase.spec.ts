import type { Page, Request } from '@playwright/test'
import { expect, test } from './fixtures'
import {
  getVideoState,
  locateOnTopScreen,
  logInByPhone,
  pushScreen,
  recordRequestPaths,
  reloadDuringRequest,
  tap,
  waitForNetworkIdle,
} from './pageHelpers'

const COURSE_ID = 8502
/** A series that contains the course. */
const SERIES_ID = 8541

test.beforeEach(async ({ page, service }) => {
  await service.logIn()
  await page.goto(`/lesson?contentId=${COURSE_ID}`)
})

const openCart = (page: Page) => page.getByText('购买本课程').click()

test('WeChat: charges once on a double tap, and opens the course before the server confirms the payment', async ({
  page,
  service,
}) => {
  const orders = recordRequestPaths(page, 'AppBuy')
  const payments = recordRequestPaths(page, '/payment/')
  await service.overrideResponse('/payment/', { delay: 5000 })
  await service.overrideResponse('/api/course/wechatAppBuy', { delay: 1000 })
  await openCart(page)
  await locateOnTopScreen(page, '确认支付').dblclick()
  await tap(page, '支付')
  await tap(page, '我知道了')
  await expect(page).toHaveURL(`/learn?contentId=${COURSE_ID}`)
  await page.goBack()
  await expect(locateOnTopScreen(page, '去上课')).toBeVisible()
  expect(orders).toEqual(['/api/course/wechatAppBuy'])
  expect(payments).toHaveLength(1)
})

test('keeps a paid course unlocked after a restart, although the server has not confirmed the payment', async ({
  page,
  service,
}) => {
  const orders = recordRequestPaths(page, 'AppBuy')
  await service.overrideResponse('/payment/', { status: 500 })
  await openCart(page)
  await tap(page, '确认支付')
  await tap(page, '支付')
  await expect(page.getByText('购买成功')).toBeVisible()

  for (const address of [`/lesson?contentId=${COURSE_ID}`, `/lessonCart?contentId=${COURSE_ID}`]) {
    await page.goto(address)
    await expect(locateOnTopScreen(page, '去上课')).toBeVisible()
  }
  expect(orders).toHaveLength(1)
})

test('says that the payment is being confirmed, and starts the lesson as soon as it is', async ({ page }) => {
  const isAwaited = page.getByText('付款正在确认，请稍等')
  await page.route('**/payment/**', async (route) => {
    await isAwaited.waitFor()
    await route.continue()
  })
  await openCart(page)
  await tap(page, '确认支付')
  await tap(page, '支付')
  await tap(page, '我知道了')
  // The lesson on this tab has no free preview.
  await page.getByRole('tab', { name: '进阶' }).click()
  await expect(page.getByText('付款正在确认，确认后自动播放')).toBeVisible()
  await tap(page, '配方课件')
  await expect(isAwaited).toBeVisible()
  await expect.poll(() => getVideoState(page)).toMatchObject({ isPlaying: true })
  await tap(page, '配方课件')
  await expect(page).toHaveURL(/courseware/)
})

test('asks before a second payment if the app was closed during the first one', async ({ page }) => {
  await openCart(page)
  await tap(page, '确认支付')
  await expect(locateOnTopScreen(page, '向Panquo付款')).toBeVisible()
  await page.reload()
  await tap(page, '确认支付')
  await expect(page.getByText('上次付款还没有结果')).toBeVisible()
  await expect(page.getByText('向Panquo付款')).toBeHidden()
  await tap(page, '确定')
  await tap(page, '支付')
  await expect(page.getByText('购买成功')).toBeVisible()
})

test('does not open the payment app after the user has left the page', async ({ page, service }) => {
  await service.overrideResponse('/api/course/wechatAppBuy', { delay: 1000 })
  await openCart(page)
  const order = page.waitForRequest(/wechatAppBuy/)
  await tap(page, '确认支付')
  await order
  await page.goBack()
  // The tap waits for the first payment to end: until then, the button shows a spinner instead of its text.
  await openCart(page)
  await tap(page, '确认支付')
  await expect(page.getByText('向Panquo付款')).toHaveCount(1)
})

test('Alipay: reports a failed payment but not a canceled one, and accepts the next attempt', async ({ page }) => {
  const payments = recordRequestPaths(page, '/payment/')
  await openCart(page)
  await page.getByText('支付宝支付').click()
  const pay = async (answer: string) => {
    await tap(page, '确认支付')
    await page.getByRole('dialog').getByText(answer, { exact: true }).click()
  }
  await pay('失败')
  await expect(page.getByText('网络异常')).toBeVisible()
  await pay('返回')
  await pay('支付')
  await expect(page.getByText('购买成功')).toBeVisible()
  await expect(page.getByText('用户取消')).toBeHidden()
  expect(payments).toHaveLength(1)
})

test('coins: reports the purchase after the user has left the page, and stays on the current one', async ({
  page,
  service,
}) => {
  await page.evaluate(() => localStorage.setItem('pqo_cart_last_paytype', 'pqo'))
  const orders = recordRequestPaths(page, 'coinBuy')
  await service.overrideResponse('/api/course/coinBuy', { delay: 1500 })
  await openCart(page)
  await expect(page.getByText(/^\d+ Vondi$/)).toBeVisible()
  await locateOnTopScreen(page, '确认支付').dblclick()
  await page.goBack()
  await expect(page.getByText('购买本课程')).toBeHidden()
  // The dialog names the course, because the user may be on another page when it opens.
  await expect(
    page
      .getByText('进入课程可进行观看视频')
      .locator('..')
      .getByText(/^生吐司完全攻略/),
  ).toBeVisible()
  await tap(page, '我知道了')
  await expect(page).toHaveURL(`/lesson?contentId=${COURSE_ID}`)
  await expect(locateOnTopScreen(page, '去上课')).toBeVisible()
  expect(orders).toHaveLength(1)
})

test('coins: reports a purchase whose response was lost as soon as the server has recorded it', async ({ page }) => {
  await page.evaluate(() => localStorage.setItem('pqo_cart_last_paytype', 'pqo'))
  let order: Request | undefined
  await page.route('**/course/coinBuy?*', (route) => {
    order = route.request()
    return route.abort()
  })
  await openCart(page)
  await tap(page, '确认支付')
  await expect(page.getByText('还没有收到付款结果')).toBeVisible()
  if (order) await page.request.fetch(order)
  await expect(page.getByText('购买成功')).toBeVisible()
})

test('coins: asks before a payment by another method if the app was closed during the first one', async ({ page }) => {
  await page.evaluate(() => localStorage.setItem('pqo_cart_last_paytype', 'pqo'))
  await openCart(page)
  await reloadDuringRequest(page, 'course/coinBuy', () => tap(page, '确认支付'), true)
  await page.getByText('微信支付').click()
  await tap(page, '确认支付')
  await expect(page.getByText('上次付款还没有结果')).toBeVisible()
  await expect(page.getByText('向Panquo付款')).toBeHidden()
})

test('coins: asks for confirmation if the price has changed while the page was open', async ({ page, service }) => {
  await page.evaluate(() => localStorage.setItem('pqo_cart_last_paytype', 'pqo'))
  const orders = recordRequestPaths(page, 'coinBuy')
  await openCart(page)
  await expect(locateOnTopScreen(page, '￥ 49')).toBeVisible()
  // Change the price only after the page has loaded the old one.
  await waitForNetworkIdle(page)
  await service.setCoursePrice(COURSE_ID, 59)
  await tap(page, '确认支付')
  await expect(page.getByText('从 49 变成了 59')).toBeVisible()
  await expect(locateOnTopScreen(page, '￥ 59')).toBeVisible()
  expect(orders).toEqual([])
  await tap(page, '继续购买')
  await expect(page.getByText('购买成功')).toBeVisible()
  expect(orders).toHaveLength(1)
})

test('waits for the payment of a course before it sells a series that contains it, at a lower price', async ({
  page,
  service,
}) => {
  await service.overrideResponse('/payment/', { delay: 6000 })
  await openCart(page)
  await tap(page, '确认支付')
  await tap(page, '支付')
  await expect(page.getByText('购买成功')).toBeVisible()
  await page.keyboard.press('Escape')

  await pushScreen(page, '/live/client/course')
  await expect(page.getByText('刚才的付款正在确认')).toBeVisible()
  await pushScreen(page, `/lessonCart?contentId=${SERIES_ID}&type=series`)
  await tap(page, '确认支付')
  await expect(page.getByText('有课程的付款正在确认')).toBeVisible()
  await expect(page.getByText('从 299 变成了 250')).toBeVisible()
  await tap(page, '取消')
  await page.goBack()
  await expect(page.getByText('刚才的付款正在确认')).toBeHidden()
  await expect(locateOnTopScreen(page, /生吐司完全攻略/)).toBeVisible()
})

test('does not show the course and the coins of the previous user after another login', async ({ page, service }) => {
  await service.overrideResponse('/payment/', { delay: 5000 })
  await openCart(page)
  await tap(page, '确认支付')
  await tap(page, '支付')
  await tap(page, '我知道了')
  await expect(locateOnTopScreen(page, '交作业')).toBeVisible()
  await service.overrideResponse('/api/coin/', { code: 10001, msg: '请先登录' })
  await pushScreen(page, '/recharge')

  await expect(page.getByLabel('同意')).toBeVisible()
  await service.reset()
  await logInByPhone(page, '13900001002')
  // Close the offer to link WeChat.
  await expect(page.getByText('绑定微信效率更高哦')).toBeVisible()
  await page.keyboard.press('Escape')
  await pushScreen(page, '/recharge')
  await expect(page.getByText('300 Vondi')).toBeVisible()
  for (const address of [`/learn?contentId=${COURSE_ID}`, `/lesson?contentId=${COURSE_ID}`]) {
    await pushScreen(page, address)
    await expect(locateOnTopScreen(page, /购买本课程/)).toBeVisible()
  }
})
