import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { dropNextResponse, locateOnTopScreen, overrideResponseData, tap, waitForNetworkIdle } from './pageHelpers'

/**
 * Records the requests that check in or draw a prize. Returns the array to which their paths are added, such as
 * "sign/drawTask".
 */
function recordSigninRequests(page: Page) {
  const paths: string[] = []
  page.on('request', (request) => {
    const path = /\/(sign\/(?:sign|patchSign|drawTask|buyChance)|sevensign\/sign)\?/.exec(request.url())
    if (path) paths.push(path[1])
  })
  return paths
}

const openPage = async (page: Page, address: string) => {
  await page.goto(address)
  await expect(locateOnTopScreen(page, '每日签到')).toBeVisible()
}

test('claims the reward of the seventh day once on a double tap, and then asks for a rating of the app', async ({
  page,
  service,
}) => {
  await service.logIn()
  const requests = recordSigninRequests(page)
  await service.overrideResponse('/api/sevensign/sign', { code: 7, msg: '稍后再来' })
  await openPage(page, '/signinWheel')
  await tap(page, '领取奖励')
  await expect(page.getByText('稍后再来')).toBeVisible()
  await service.overrideResponse('/api/sevensign/sign', {})
  // After the failed attempt, the button ignores taps until the app knows whether the reward is still available.
  await waitForNetworkIdle(page)
  await locateOnTopScreen(page, '领取奖励').dblclick()
  await tap(page, '已领取')
  expect(requests).toEqual(['sevensign/sign', 'sevensign/sign'])
  await page.getByRole('button', { name: '关闭' }).click()
  await expect(page.getByText('评价Panquo')).toBeVisible()
})

test.describe('without the seven-day reward', () => {
  test.beforeEach(async ({ page, service }) => {
    await service.logIn()
    await service.overrideResponse('/api/sevensign/getClientSign', { data: { isShow: false } })
    await openPage(page, '/signinWheel')
  })

  test('gives a free draw for the daily check-in, and sells the next one', async ({ page }) => {
    const requests = recordSigninRequests(page)
    await locateOnTopScreen(page, '签到').dblclick()
    await expect(page.getByText('签到成功')).toBeVisible()
    // This double tap on the wheel only closes the dialog above it. It must not start a draw.
    await locateOnTopScreen(page, '确定').hover()
    await page.getByLabel('抽奖').dblclick({ force: true })
    await expect(page.getByText('签到成功')).toBeHidden()
    await expect(page.getByText('剩余1次免费机会')).toBeVisible()
    await page.getByLabel('抽奖').dblclick()
    await expect(page.getByText('恭喜你！抽中 [点赞食谱] 任务')).toBeVisible()
    await tap(page, '继续抽奖')
    await expect(page.getByText('运气真好，获得了88Mulbo！')).toBeVisible()
    expect(requests).toEqual(['sign/sign', 'sign/drawTask', 'sign/buyChance', 'sign/drawTask'])
    await page.mouse.click(5, 5)
    await expect(page.getByText('20Mulbo/次，剩余2次机会')).toBeVisible()
  })

  test('asks for confirmation if the price of the next draw has changed while the wheel was turning', async ({
    page,
  }) => {
    const requests = recordSigninRequests(page)
    const drawn = page.waitForResponse(/sign\/drawTask/)
    await page.getByLabel('抽奖').click()
    await drawn
    await overrideResponseData(page, 'sign/getClientSign', { buySignPoint: 50 })
    await expect(page.getByText('继续抽奖将-20Mulbo/次')).toBeVisible()
    await tap(page, '继续抽奖')
    await expect(page.getByText('价格从 20 变成了 50')).toBeVisible()
    expect(requests).toEqual(['sign/buyChance', 'sign/drawTask'])
  })

  test('does not charge twice when the response to a payment is lost', async ({ page }) => {
    await tap(page, '签到')
    await tap(page, '确定')
    await page.getByLabel('抽奖').click()
    await dropNextResponse(page, 'sign/buyChance')
    await tap(page, '继续抽奖')
    await expect(page.getByText('当前网络存在异常')).toBeVisible()
    // The wheel ignores taps until the page has loaded whether the payment went through.
    await waitForNetworkIdle(page)
    await page.getByLabel('抽奖').click()
    await expect(page.getByText('运气真好，获得了88Mulbo！')).toBeVisible()
    await page.mouse.click(5, 5)
    await expect(page.getByText('20Mulbo/次，剩余2次机会')).toBeVisible()

    await dropNextResponse(page, 'sign/patchSign')
    await tap(page, '补签2天')
    await tap(page, '50Mulbo补签')
    await expect(page.getByText('补签1天')).toBeVisible()
  })

  test('opens the page of a task from the wheel, and pays its reward once on a double tap', async ({ page }) => {
    await page.getByLabel('抽奖').click()
    await tap(page, '去做任务')
    await expect(page).toHaveURL('/recipe/1001')
    await page.getByLabel('点赞').last().click()
    await page.goBack()
    await tap(page, '做任务')
    await expect(page.getByText('领取', { exact: true })).toHaveCount(2)
    await page.getByText('领取', { exact: true }).first().dblclick()
    await expect(page.getByText('恭喜完成任务！')).toBeVisible()
    await expect(page.getByText('你已完成了2个任务')).toBeVisible()
    await expect(page.getByText('任务还没完成或已经领取过了')).toBeHidden()
  })

  test('shows the result of a draw even if the user has left the page while the wheel was turning', async ({
    page,
  }) => {
    await page.getByLabel('抽奖').click()
    await page.getByText('排行榜').click()
    await expect(page).toHaveURL(/rank/)
    await expect(page.getByText('恭喜你！抽中 [点赞食谱] 任务')).toBeVisible()
    await expect(page.getByText('继续抽奖')).toBeHidden()
  })
})

test('lets the user resend a rejected mood, and then shows it among the moods of all users', async ({
  page,
  service,
}) => {
  await service.logIn()
  await service.overrideResponse('/api/sign/joinMoodShow', { code: 1, msg: '休息一下' })
  await page.goto('/signinShowMood')
  await tap(page, '芒果')
  await tap(page, '提交')
  await expect(page.getByText('休息一下')).toBeVisible()
  await service.overrideResponse('/api/sign/joinMoodShow', {})
  await tap(page, '提交')
  await expect(page.getByText('我今天的心情像红色的芒果一样甜蜜')).toHaveCount(2)
  await expect(page.getByText('大家的心情（13）')).toBeVisible()
})

test('on a small phone, the speech bubble with the mood does not cover the name of the user', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.setViewportSize({ width: 360, height: 740 })
  await page.goto('/signinShowMood')
  await tap(page, '提交')
  // The list below, which has the same texts, may load before the user's own mood.
  await waitForNetworkIdle(page)
  const getBox = async (text: string) =>
    (await page.getByText(text).first().locator('..').boundingBox()) ?? { y: 0, height: 0 }
  const name = await getBox('烘焙新手小满')
  const bubble = await getBox('我今天的心情像红色的草莓一样甜蜜')
  expect(bubble.y + bubble.height).toBeLessThan(name.y)
})

test('submits the application to become an expert once on a double tap, and shows its progress', async ({
  page,
  service,
}) => {
  await service.logIn()
  await service.overrideResponse('/api/medal/applyMedal', { code: 1, msg: '休息一下' })
  await page.goto('/master/apply')
  // Wait for the rules above the button: they push it down when they load.
  await expect(page.frameLocator('iframe').getByText('二、乐于回答别人的提问')).toBeInViewport()
  await tap(page, '申请认证')
  await expect(page.getByText('休息一下')).toBeVisible()
  await service.overrideResponse('/api/medal/applyMedal', {})
  await locateOnTopScreen(page, '申请认证').dblclick()
  await expect(page.getByText('你的申请已提交，请耐心等候')).toBeVisible()
  await tap(page, '查看进度')
  await expect(page.getByText('申请人提交申请')).toBeVisible()
  await expect(page.getByText('每隔15天可申请一次', { exact: true })).toBeHidden()
})
