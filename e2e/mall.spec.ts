/*
 * Drives the mall and group-buying screens in a browser and checks that one purchase leads to one
 * charge, despite double taps, lost responses, reloads and offers that change. `fillAddress` and
 * `orderItem` perform steps that several tests share, and `expectCoinHistory` closes most
 * purchases by comparing the coin amounts that the app lists. Faults are set up just before the
 * step they affect, either with `service.overrideResponse` or with page helpers that intercept
 * requests. A user with a credit of 1200 coins is logged in before each test.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import {
  dropNextResponse,
  locateOnTopScreen,
  overrideResponseData,
  pushScreen,
  recordRequestPaths,
  reloadDuringRequest,
  tap,
} from './pageHelpers'

/**
 * Needs an item screen in front. Returns after the tap on save without waiting for the server's
 * answer, so the first test can also use it for an address that is rejected.
 */
async function fillAddress(page: Page) {
  await tap(page, '填写收货地址')
  await page.getByPlaceholder('填写你的名字').fill('小麦')
  await page.getByPlaceholder('填写你的11位手机号').fill('13800000000')
  await page.getByPlaceholder('填写你的详细地址').fill('静安区南京西路1号')
  await tap(page, '保存')
}

/**
 * Needs a saved address. Returns once the confirmation is tapped, not when the purchase is done,
 * so callers must wait for the outcome themselves.
 */
async function orderItem(page: Page) {
  await tap(page, '马上兑换')
  await tap(page, '确定')
}

/**
 * An array makes `toHaveText` require exactly these entries in this order, the newest first. A
 * second charge would add another `-200` and fail the test.
 */
async function expectCoinHistory(page: Page, amounts: string[]) {
  await pushScreen(page, '/checkCoins')
  await expect(page.getByText(/^[+-]\d+$/)).toHaveText(amounts)
}

test.beforeEach(({ service }) => service.logIn())

test('charges once for goods on a double tap, and requires an address that the server accepts', async ({
  page,
  service,
}) => {
  await service.overrideResponse('/api/account/addAddr', { code: 7, msg: '地址不在配送范围' })
  await page.goto('/mall')
  await tap(page, '曲奇裱花嘴 6 件套')
  await tap(page, '马上兑换')
  await expect(page.getByText('请填写收货地址')).toBeVisible()
  await fillAddress(page)
  await expect(page.getByText('地址不在配送范围')).toBeVisible()
  // The form stays open with its contents after the rejection, so saving again below needs no
  // refilling.
  await expect(page.getByPlaceholder('填写你的详细地址')).toHaveValue('静安区南京西路1号')
  await service.overrideResponse('/api/account/addAddr', {})
  await tap(page, '保存')

  // Both steps are doubled, yet one record and one `-200` must come of them: 1200 - 200 leaves the
  // 1000 coins expected below.
  await locateOnTopScreen(page, '马上兑换').dblclick()
  await locateOnTopScreen(page, '确定').dblclick()
  await expect(page.getByText('审核中，审核通过后将通知您')).toBeVisible()
  await tap(page, '确定')
  await expect(page.getByText('可用Mulbo：1000')).toBeVisible()
  await tap(page, '兑换记录')
  // Without `exact`, this would also match the longer notice that begins with the same words.
  await expect(page.getByText('审核中', { exact: true })).toHaveCount(1)
  await expectCoinHistory(page, ['-200', '+1200'])
})

// In both cases the server has processed the purchase, but the app hasn't learned of it. The coins
// are already spent when the user orders again.
for (const [moment, exchange] of [
  [
    'the response to a purchase was lost',
    async (page: Page) => {
      await dropNextResponse(page, 'point/exchange')
      await orderItem(page)
      await expect(page.getByText('没有收到回复，但可能已经成功了')).toBeVisible()
    },
  ],
  [
    'the app was killed during a purchase',
    (page: Page) => reloadDuringRequest(page, 'point/exchange', () => orderItem(page)),
  ],
] as const) {
  test(`asks before it charges the user again if ${moment}`, async ({ page }) => {
    await page.goto('/mall/item?contentId=16001')
    await fillAddress(page)
    await exchange(page)
    await orderItem(page)
    await expect(page.getByText('要重新提交吗？')).toBeVisible()
    // Looks at the existing record instead of submitting again, so the history must still show one
    // charge.
    await tap(page, '去看看')
    await expect(page.getByText('审核中', { exact: true })).toHaveCount(1)
    await expectCoinHistory(page, ['-200', '+1200'])
  })
}

test('reports changes of the address, price and end time before it charges the user', async ({ page }) => {
  await page.goto('/mall/item?contentId=16001')
  await fillAddress(page)
  await tap(page, '马上兑换')
  // Start recording before the confirmation, so that the empty list below proves the app asked
  // first and sent no order.
  const orders = recordRequestPaths(page, 'point/exchange')
  const address = { receiver: '小麦', phone: '13800000000', address: '淮海路8号' }
  // The item screen already shows the old address, so the app can notice the change only by
  // fetching the item again on confirmation.
  await overrideResponseData(page, 'point/getItem', { address })
  await tap(page, '确定')
  await expect(page.getByText(/收货地址变成了 .*淮海路8号/)).toBeVisible()
  expect(orders).toEqual([])
  await tap(page, '继续购买')
  await expect(page.getByText('订单编号：')).toBeVisible()

  await page.goto('/groupbuy/16202')
  await page.locator('img[src*="groupbuy.joinRemind"]').click()
  const joins = recordRequestPaths(page, 'groupbuy/join')
  await tap(page, '立即拼团')
  await overrideResponseData(page, 'groupbuy/get', { point: 300 })
  await tap(page, '确定')
  await expect(page.getByText('价格从 30 变成了 300')).toBeVisible()
  await tap(page, '取消')
  await tap(page, '立即拼团')
  // The newest route handles the request, and its `route.fetch` goes straight to the server. This
  // response therefore has the past end time, but no longer the price of 300.
  await overrideResponseData(page, 'groupbuy/get', { endTime: '2020-01-01 00:00:00' })
  await tap(page, '确定')
  await expect(page.getByText('拼团活动已结束')).toBeVisible()
  // Compares whole paths, because the recorder also collects longer ones that merely contain
  // `groupbuy/join`.
  expect(joins).not.toContain('/api/groupbuy/join')
})

test('reports the result of a purchase after the user has left its page, and updates stock and coins', async ({
  page,
  service,
}) => {
  await page.goto('/mall')
  await tap(page, '曲奇裱花嘴 6 件套')
  await fillAddress(page)
  // The delay leaves time to go back to the list while the purchase is pending. The list must show
  // 36 items first, and 35 once the response is in.
  await service.overrideResponse('/api/point/exchange', { delay: 4000 })
  await tap(page, '马上兑换')
  await tap(page, '确定')
  // The first step back only closes the confirmation dialog.
  await page.goBack()
  await expect(page.getByText('确认兑换')).toBeHidden()
  await page.goBack()
  await expect(page.getByText('剩36件')).toBeVisible()
  await expect(page.getByText('兑换成功，可在兑换记录中查看')).toBeVisible()
  await expect(page.getByText('剩35件')).toBeVisible()
  await expect(page.getByText('可用Mulbo：1000')).toBeVisible()
  await expectCoinHistory(page, ['-200', '+1200'])
})

test('joins a group purchase only once when the response is lost, and completes the group', async ({ page }) => {
  await page.goto('/groupbuy/16201')
  const guide = page.locator('img[src*="groupbuy.joinRemind"]')
  await guide.click()
  await expect(guide).toBeHidden()
  // Affects a single request, so a later attempt gets its response. The history must still show
  // `-30` once.
  await dropNextResponse(page, 'groupbuy/join')
  await locateOnTopScreen(page, '立即拼团').dblclick()
  await locateOnTopScreen(page, '确定').dblclick()
  await page.locator('img[src*="groupbuy.shareTip"]').click()
  await tap(page, '领取10元优惠券')
  await expect(page.getByText('拼团成功')).toBeVisible()
  await expect(locateOnTopScreen(page, '领取优惠券')).toBeVisible()
  await expectCoinHistory(page, ['-30', '+1200'])
})

test('does not offer to join a group purchase that has ended', async ({ page }) => {
  await page.goto('/groupbuy/16204')
  // Wait for this text first: the count of 0 below would also hold on a page that hasn't loaded.
  await expect(page.getByText('已结束')).toBeVisible()
  await expect(page.getByText('立即拼团')).toHaveCount(0)
})
