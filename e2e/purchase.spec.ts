import type { Page, Request } from '@playwright/test'
import { expect, test } from './app'
import { allAnswers, endWhileSending, logInByPhone, openAbove, requests, tap, top, video } from './page'

const COURSE = 8502
/** The course is a part of it. */
const SERIES = 8541

test.beforeEach(async ({ page, service }) => {
  await service.logIn()
  await page.goto(`/lesson?contentId=${COURSE}`)
})

const openCart = (page: Page) => page.getByText('购买本课程').click()

test('WeChat: a double tap pays once, and the course opens while the notice is still on its way', async ({
  page,
  service,
}) => {
  const orders = requests(page, 'AppBuy')
  const payments = requests(page, '/payment/')
  await service.trouble('/payment/', { delay: 5000 })
  await service.trouble('/api/course/wechatAppBuy', { delay: 1000 })
  await openCart(page)
  await top(page, '确认支付').dblclick()
  await tap(page, '支付')
  await tap(page, '我知道了')
  await expect(page).toHaveURL(`/learn?contentId=${COURSE}`)
  await page.goBack()
  await expect(top(page, '去上课')).toBeVisible()
  expect(orders).toEqual(['/api/course/wechatAppBuy'])
  expect(payments).toHaveLength(1)
})

test('who has paid owns the course after a restart too, while the notice has not come', async ({ page, service }) => {
  const orders = requests(page, 'AppBuy')
  await service.trouble('/payment/', { status: 500 })
  await openCart(page)
  await tap(page, '确认支付')
  await tap(page, '支付')
  await expect(page.getByText('购买成功')).toBeVisible()

  for (const address of [`/lesson?contentId=${COURSE}`, `/lessonCart?contentId=${COURSE}`]) {
    await page.goto(address)
    await expect(top(page, '去上课')).toBeVisible()
  }
  expect(orders).toHaveLength(1)
})

test('who has just paid reads why a lesson is not there yet, and it comes by itself', async ({ page }) => {
  const isAwaited = page.getByText('付款正在确认，请稍等')
  await page.route('**/payment/**', async (route) => {
    await isAwaited.waitFor()
    await route.continue()
  })
  await openCart(page)
  await tap(page, '确认支付')
  await tap(page, '支付')
  await tap(page, '我知道了')
  // This one has no trial.
  await page.getByRole('tab', { name: '进阶' }).click()
  await expect(page.getByText('付款正在确认，确认后自动播放')).toBeVisible()
  await tap(page, '配方课件')
  await expect(isAwaited).toBeVisible()
  await expect.poll(() => video(page)).toMatchObject({ isPlaying: true })
  await tap(page, '配方课件')
  await expect(page).toHaveURL(/courseware/)
})

test('who was paying when the app ended is asked before they pay again', async ({ page }) => {
  await openCart(page)
  await tap(page, '确认支付')
  await expect(top(page, '向Panquo付款')).toBeVisible()
  await page.reload()
  await tap(page, '确认支付')
  await expect(page.getByText('上次付款还没有结果')).toBeVisible()
  await expect(page.getByText('向Panquo付款')).toBeHidden()
  await tap(page, '确定')
  await tap(page, '支付')
  await expect(page.getByText('购买成功')).toBeVisible()
})

test('no payment app opens over the page of who has left', async ({ page, service }) => {
  await service.trouble('/api/course/wechatAppBuy', { delay: 1000 })
  await openCart(page)
  const order = page.waitForRequest(/wechatAppBuy/)
  await tap(page, '确认支付')
  await order
  await page.goBack()
  // While something is being paid its price is away.
  await openCart(page)
  await tap(page, '确认支付')
  await expect(page.getByText('向Panquo付款')).toHaveCount(1)
})

test('Alipay: a payment that failed is told, one that was cancelled is not, and the next one counts', async ({
  page,
}) => {
  const payments = requests(page, '/payment/')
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

test('coins: who has left before the answer hears of it and stays where they are', async ({ page, service }) => {
  await page.evaluate(() => localStorage.setItem('pqo_cart_last_paytype', 'pqo'))
  const orders = requests(page, 'coinBuy')
  await service.trouble('/api/course/coinBuy', { delay: 1500 })
  await openCart(page)
  await expect(page.getByText(/^\d+ Vondi$/)).toBeVisible()
  await top(page, '确认支付').dblclick()
  await page.goBack()
  await expect(page.getByText('购买本课程')).toBeHidden()
  // It may come when the user is elsewhere, and so names the course.
  await expect(
    page
      .getByText('进入课程可进行观看视频')
      .locator('..')
      .getByText(/^生吐司完全攻略/),
  ).toBeVisible()
  await tap(page, '我知道了')
  await expect(page).toHaveURL(`/lesson?contentId=${COURSE}`)
  await expect(top(page, '去上课')).toBeVisible()
  expect(orders).toHaveLength(1)
})

test('coins: who got no answer hears of it as soon as the service has booked the payment', async ({ page }) => {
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

test('coins: who was paying when the app ended is asked before they pay in another way', async ({ page }) => {
  await page.evaluate(() => localStorage.setItem('pqo_cart_last_paytype', 'pqo'))
  await openCart(page)
  await endWhileSending(page, 'course/coinBuy', () => tap(page, '确认支付'), true)
  await page.getByText('微信支付').click()
  await tap(page, '确认支付')
  await expect(page.getByText('上次付款还没有结果')).toBeVisible()
  await expect(page.getByText('向Panquo付款')).toBeHidden()
})

test('a price that changes while the page is open is confirmed first, for coins too', async ({ page, service }) => {
  await page.evaluate(() => localStorage.setItem('pqo_cart_last_paytype', 'pqo'))
  const orders = requests(page, 'coinBuy')
  await openCart(page)
  await expect(top(page, '￥ 49')).toBeVisible()
  // The page asks for the price itself when it opens.
  await allAnswers(page)
  await service.price(COURSE, 59)
  await tap(page, '确认支付')
  await expect(page.getByText('从 49 变成了 59')).toBeVisible()
  await expect(top(page, '￥ 59')).toBeVisible()
  expect(orders).toEqual([])
  await tap(page, '继续购买')
  await expect(page.getByText('购买成功')).toBeVisible()
  expect(orders).toHaveLength(1)
})

test('a series waits until the payment of its course has come, and then costs less', async ({ page, service }) => {
  await service.trouble('/payment/', { delay: 6000 })
  await openCart(page)
  await tap(page, '确认支付')
  await tap(page, '支付')
  await expect(page.getByText('购买成功')).toBeVisible()
  await page.keyboard.press('Escape')

  await openAbove(page, '/live/client/course')
  await expect(page.getByText('刚才的付款正在确认')).toBeVisible()
  await openAbove(page, `/lessonCart?contentId=${SERIES}&type=series`)
  await tap(page, '确认支付')
  await expect(page.getByText('有课程的付款正在确认')).toBeVisible()
  await expect(page.getByText('从 299 变成了 250')).toBeVisible()
  await tap(page, '取消')
  await page.goBack()
  await expect(page.getByText('刚才的付款正在确认')).toBeHidden()
  await expect(top(page, /生吐司完全攻略/)).toBeVisible()
})

test('the next user of the phone has neither the course nor the coins', async ({ page, service }) => {
  await service.trouble('/payment/', { delay: 5000 })
  await openCart(page)
  await tap(page, '确认支付')
  await tap(page, '支付')
  await tap(page, '我知道了')
  await expect(top(page, '交作业')).toBeVisible()
  await service.trouble('/api/coin/', { code: 10001, msg: '请先登录' })
  await openAbove(page, '/recharge')

  await expect(page.getByLabel('同意')).toBeVisible()
  await service.reset()
  await logInByPhone(page, '13900001002')
  await expect(page.getByText('300 Vondi')).toBeVisible()
  // The offer to bind WeChat.
  await expect(page.getByText('绑定微信效率更高哦')).toBeVisible()
  await page.keyboard.press('Escape')
  for (const address of [`/learn?contentId=${COURSE}`, `/lesson?contentId=${COURSE}`]) {
    await page.goBack()
    await expect(page).toHaveURL(address)
    await expect(top(page, /购买本课程/)).toBeVisible()
  }
})
