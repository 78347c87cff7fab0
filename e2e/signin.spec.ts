import type { Page } from '@playwright/test'
import { expect, test } from './app'
import { allAnswers, changeAnswers, loseAnswer, tap, top } from './page'

/** The paths of the app's requests that sign or draw. */
function deeds(page: Page) {
  const paths: string[] = []
  page.on('request', (request) => {
    const path = /\/(sign\/(?:sign|patchSign|drawTask|buyChance)|sevensign\/sign)\?/.exec(request.url())
    if (path) paths.push(path[1])
  })
  return paths
}

const openPage = async (page: Page, address: string) => {
  await page.goto(address)
  await expect(top(page, '每日签到')).toBeVisible()
}

test('the seventh day is claimed once, and then the app asks how it is liked', async ({ page, service }) => {
  await service.logIn()
  const requests = deeds(page)
  await service.trouble('/api/sevensign/sign', { code: 7, msg: '稍后再来' })
  await openPage(page, '/signinWheel')
  await tap(page, '领取奖励')
  await expect(page.getByText('稍后再来')).toBeVisible()
  await service.trouble('/api/sevensign/sign', {})
  // The button first learns whether the reward is still to be had.
  await allAnswers(page)
  await top(page, '领取奖励').dblclick()
  await tap(page, '已领取')
  expect(requests).toEqual(['sevensign/sign', 'sevensign/sign'])
  await page.getByRole('button', { name: '关闭' }).click()
  await expect(page.getByText('评价Panquo')).toBeVisible()
})

test.describe('without the seven days', () => {
  test.beforeEach(async ({ page, service }) => {
    await service.logIn()
    await service.trouble('/api/sevensign/getClientSign', { data: { isShow: false } })
    await openPage(page, '/signinWheel')
  })

  test('a day that is signed gives a draw; the next one is bought', async ({ page }) => {
    const requests = deeds(page)
    await top(page, '签到').dblclick()
    await expect(page.getByText('签到成功')).toBeVisible()
    // Closes the dialog that lies over the wheel, and draws nothing.
    await top(page, '确定').hover()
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

  test('the next draw costs what the dialog says, also when that has changed while the wheel turned', async ({
    page,
  }) => {
    const requests = deeds(page)
    const drawn = page.waitForResponse(/sign\/drawTask/)
    await page.getByLabel('抽奖').click()
    await drawn
    await changeAnswers(page, 'sign/getClientSign', { buySignPoint: 50 })
    await expect(page.getByText('继续抽奖将-20Mulbo/次')).toBeVisible()
    await tap(page, '继续抽奖')
    await expect(page.getByText('价格从 20 变成了 50')).toBeVisible()
    expect(requests).toEqual(['sign/buyChance', 'sign/drawTask'])
  })

  test('what was paid and not answered is not paid again', async ({ page }) => {
    await tap(page, '签到')
    await tap(page, '确定')
    await page.getByLabel('抽奖').click()
    await loseAnswer(page, 'sign/buyChance')
    await tap(page, '继续抽奖')
    await expect(page.getByText('运气真好，获得了88Mulbo！')).toBeVisible()
    await page.mouse.click(5, 5)
    await expect(page.getByText('20Mulbo/次，剩余2次机会')).toBeVisible()

    await loseAnswer(page, 'sign/patchSign')
    await tap(page, '补签2天')
    await tap(page, '50Mulbo补签')
    await expect(page.getByText('补签1天')).toBeVisible()
  })

  test('a task from the wheel is done elsewhere and paid once', async ({ page }) => {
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

  test('who leaves while the wheel turns reads what was drawn', async ({ page }) => {
    await page.getByLabel('抽奖').click()
    await page.getByText('排行榜').click()
    await expect(page).toHaveURL(/rank/)
    await expect(page.getByText('恭喜你！抽中 [点赞食谱] 任务')).toBeVisible()
    await expect(page.getByText('继续抽奖')).toBeHidden()
  })
})

test('a mood that was refused can be sent again, and is then everybody’s', async ({ page, service }) => {
  await service.logIn()
  await service.trouble('/api/sign/joinMoodShow', { code: 1, msg: '休息一下' })
  await page.goto('/signinShowMood')
  await tap(page, '芒果')
  await tap(page, '提交')
  await expect(page.getByText('休息一下')).toBeVisible()
  await service.trouble('/api/sign/joinMoodShow', {})
  await tap(page, '提交')
  await expect(page.getByText('我今天的心情像红色的芒果一样甜蜜')).toHaveCount(2)
  await expect(page.getByText('大家的心情（13）')).toBeVisible()
})

test('one applies once to become an expert, and sees how it goes', async ({ page, service }) => {
  await service.logIn()
  await service.trouble('/api/medal/applyMedal', { code: 1, msg: '休息一下' })
  await page.goto('/master/apply')
  // The button stays in its place once the rules above it can be read.
  await expect(page.frameLocator('iframe').getByText('二、乐于回答别人的提问')).toBeInViewport()
  await tap(page, '申请认证')
  await expect(page.getByText('休息一下')).toBeVisible()
  await service.trouble('/api/medal/applyMedal', {})
  await top(page, '申请认证').dblclick()
  await expect(page.getByText('你的申请已提交，请耐心等候')).toBeVisible()
  await tap(page, '查看进度')
  await expect(page.getByText('申请人提交申请')).toBeVisible()
  await expect(page.getByText('每隔15天可申请一次', { exact: true })).toBeHidden()
})
