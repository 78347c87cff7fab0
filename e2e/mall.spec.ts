import type { Page } from '@playwright/test'
import { expect, test } from './app'
import { changeAnswers, endWhileSending, loseAnswer, openAbove, requests, tap, top } from './page'

async function fillAddress(page: Page) {
  await tap(page, '填写收货地址')
  await page.getByPlaceholder('填写你的名字').fill('小麦')
  await page.getByPlaceholder('填写你的11位手机号').fill('13800000000')
  await page.getByPlaceholder('填写你的详细地址').fill('静安区南京西路1号')
  await tap(page, '保存')
}

async function expectLedger(page: Page, amounts: string[]) {
  await openAbove(page, '/checkCoins')
  await expect(page.getByText(/^[+-]\d+$/)).toHaveText(amounts)
}

test.beforeEach(({ service }) => service.logIn())

test('goods are paid once, however often one taps, and go to an address that the service accepts', async ({
  page,
  service,
}) => {
  await service.trouble('/api/account/addAddr', { code: 7, msg: '地址不在配送范围' })
  await page.goto('/mall')
  await tap(page, '曲奇裱花嘴 6 件套')
  await tap(page, '马上兑换')
  await expect(page.getByText('请填写收货地址')).toBeVisible()
  await fillAddress(page)
  await expect(page.getByText('地址不在配送范围')).toBeVisible()
  await expect(page.getByPlaceholder('填写你的详细地址')).toHaveValue('静安区南京西路1号')
  await service.trouble('/api/account/addAddr', {})
  await tap(page, '保存')

  await top(page, '马上兑换').dblclick()
  await top(page, '确定').dblclick()
  await expect(page.getByText('审核中，审核通过后将通知您')).toBeVisible()
  await tap(page, '确定')
  await expect(page.getByText('可用Mulbo：1000')).toBeVisible()
  await tap(page, '兑换记录')
  await expect(page.getByText('审核中', { exact: true })).toHaveCount(1)
  await expectLedger(page, ['-200', '+1200'])
})

test('an exchange whose answer is lost leads to its order all the same', async ({ page }) => {
  await page.goto('/mall/item?contentId=16002')
  await fillAddress(page)
  await tap(page, '马上兑换')
  await loseAnswer(page, 'point/exchange')
  await tap(page, '确定')
  await expect(page.getByText('订单编号：')).toBeVisible()
  await page.goBack()
  // What is left does not buy another.
  await expect(page.getByText('Mulbo不足，去赚Mulbo')).toBeVisible()
  await expectLedger(page, ['-680', '+1200'])
})

test('an exchange that the service does too late is not made again by a second tap', async ({ page }) => {
  await page.goto('/mall/item?contentId=16001')
  await fillAddress(page)
  const exchange = async () => {
    await tap(page, '马上兑换')
    await tap(page, '确定')
  }
  let doItLate = async () => {}
  await page.route('**/api/point/exchange?*', async (route) => {
    const request = route.request()
    doItLate = async () => void (await page.request.fetch(request))
    await route.abort()
  })
  await exchange()
  await expect(page.getByText(/请先看一看“兑换记录”，不要重复付款/)).toBeVisible()
  await tap(page, '知道了')
  await exchange()
  await expect(page.getByText(/要重新付款吗/)).toBeVisible()
  await tap(page, '取消')
  await doItLate()
  await exchange()
  await expect(page.getByText('订单编号：')).toBeVisible()
  await expectLedger(page, ['-200', '+1200'])
})

test('an exchange whose app ended before the answer is not paid again', async ({ page }) => {
  await page.goto('/mall/item?contentId=16001')
  await fillAddress(page)
  const exchange = async () => {
    await tap(page, '马上兑换')
    await tap(page, '确定')
  }
  await endWhileSending(page, 'point/exchange', exchange, true)
  await exchange()
  await expect(page.getByText(/要重新付款吗/)).toBeVisible()
  await endWhileSending(page, 'point/exchange', () => tap(page, '重新付款'))
  await exchange()
  await expect(page.getByText('订单编号：')).toBeVisible()
  await expectLedger(page, ['-200', '+1200'])
})

test('what changes while a question is open is asked about before anything is paid', async ({ page }) => {
  await page.goto('/mall/item?contentId=16001')
  await fillAddress(page)
  await tap(page, '马上兑换')
  const orders = requests(page, 'point/exchange')
  const address = { receiver: '小麦', phone: '13800000000', address: '淮海路8号' }
  await changeAnswers(page, 'point/getItem', { address })
  await tap(page, '确定')
  await expect(page.getByText(/收货地址变成了 .*淮海路8号/)).toBeVisible()
  expect(orders).toEqual([])
  await tap(page, '继续购买')
  await expect(page.getByText('订单编号：')).toBeVisible()

  await page.goto('/groupbuy/16202')
  await page.locator('img[src*="groupbuy.joinRemind"]').click()
  const joins = requests(page, 'groupbuy/join')
  await tap(page, '立即拼团')
  await changeAnswers(page, 'groupbuy/get', { point: 300 })
  await tap(page, '确定')
  await expect(page.getByText('价格从 30 变成了 300')).toBeVisible()
  await tap(page, '取消')
  await tap(page, '立即拼团')
  await changeAnswers(page, 'groupbuy/get', { endTime: '2020-01-01 00:00:00' })
  await tap(page, '确定')
  await expect(page.getByText('拼团活动已结束')).toBeVisible()
  expect(joins).not.toContain('/api/groupbuy/join')
})

test('who leaves during an exchange reads how it ended, and what is left', async ({ page, service }) => {
  await page.goto('/mall')
  await tap(page, '曲奇裱花嘴 6 件套')
  await fillAddress(page)
  await service.trouble('/api/point/exchange', { delay: 4000 })
  await tap(page, '马上兑换')
  await tap(page, '确定')
  // The first step back closes the question.
  await page.goBack()
  await expect(page.getByText('确认兑换')).toBeHidden()
  await page.goBack()
  await expect(page.getByText('剩36件')).toBeVisible()
  await expect(page.getByText('兑换成功，可在兑换记录中查看')).toBeVisible()
  await expect(page.getByText('剩35件')).toBeVisible()
  await expect(page.getByText('可用Mulbo：1000')).toBeVisible()
  await expectLedger(page, ['-200', '+1200'])
})

test('one joins a group once, also when the answer is lost, and forms it', async ({ page }) => {
  await page.goto('/groupbuy/16201')
  const guide = page.locator('img[src*="groupbuy.joinRemind"]')
  await guide.click()
  await expect(guide).toBeHidden()
  await loseAnswer(page, 'groupbuy/join')
  await top(page, '立即拼团').dblclick()
  await top(page, '确定').dblclick()
  await tap(page, '领取10元优惠券')
  await expect(page.getByText('拼团成功')).toBeVisible()
  await expect(top(page, '领取优惠券')).toBeVisible()
  await expectLedger(page, ['-30', '+1200'])
})

test('nobody is invited to join a group that is over', async ({ page }) => {
  await page.goto('/groupbuy/16204')
  await expect(page.getByText('已结束')).toBeVisible()
  await expect(page.getByText('立即拼团')).toHaveCount(0)
})
