import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import {
  choosePictures,
  dropNextResponse,
  locateOnTopScreen,
  pushScreen,
  recordRequestPaths,
  reloadDuringRequest,
  tap,
} from './pageHelpers'

test.beforeEach(({ service }) => service.logIn())

/**
 * For each type of activity, the title of a sample activity and a text on its page. The ids of these activities are
 * 9904, 9908, 9912 and so on. Users can currently vote in all of them.
 */
const activityTypes = [
  ['家庭烘焙大赛', '最新作品 10'],
  ['晒作品抽幸运号', '参与活动即可获得幸运数字'],
  ['猜猜面团有多重', '参与活动即可获得提示，赶紧来吧~'],
  ['说说第一次烘焙', '许你一句话，换我千元大奖'],
  ['硅胶模具试用', '申请试用'],
  ['达人试用榜', ',目前Mulbo'],
  ['我家的早餐桌', '我的作品 0'],
  ['戚风挑战赛', '为你心怡的作品投票吧'],
  ['分享看幸运号', '分享后才能查看幸运号码哦'],
  ['晒晒你的厨房', '最新参与（10）'],
  ['新年心愿墙', '填写心愿'],
  ['送她一句祝福', '填写心愿'],
  ['创意食谱大赛', '给入围食谱投票'],
  ['每份作品都有号', '参与人数 10'],
  ['助力赢烤箱', '我要参加'],
  ['最美曲奇评选', '最热'],
  ['最香面包评选', '上传你的作品'],
  ['烘焙嘉年华决赛', '参赛食谱'],
  ['助力赢厨师机', '好友助力榜单'],
]

test('shows the right page for each type of activity', async ({ page }) => {
  test.slow()
  await page.goto('/')
  for (const [index, [title, text]] of activityTypes.entries()) {
    await pushScreen(page, `/activity/${9904 + 4 * index}`)
    await expect(locateOnTopScreen(page, RegExp(text)), title).toBeVisible()
    // Some activities first show their rules in a dialog. Then the first step back only closes the dialog.
    await expect(async () => {
      await page.goBack()
      await page.waitForURL('/', { timeout: 1000 })
    }).toPass()
  }
})

/** Selects a picture and waits until it is uploaded. */
async function addPicture(page: Page, tap: () => Promise<void>) {
  const stored = page.waitForResponse('**/file/uploadImage*')
  await choosePictures(page, 1, tap)
  await stored
  await expect(page.getByText(/^\d+%$/)).toHaveCount(0)
}

async function shareToWeChat(page: Page) {
  await page.getByLabel('分享').last().click()
  await page.getByText('微信', { exact: true }).click()
  await page.getByText('发送').click()
}

test('counts a vote for the entry that was tapped, and opens the leaderboard after the activity is shared', async ({
  page,
  service,
}) => {
  await page.goto('/activity/9904')
  const second = page.getByLabel('投票').nth(1)
  const votes = Number(await second.innerText())
  await service.overrideResponse('/api/activity/normalVote', { delay: 500 })
  await second.click()
  await page.getByText('确定').click()
  await expect(second).toHaveText(String(votes + 1))

  await page.getByText('排行榜').click()
  await page.getByText('可查看当前排行榜！').click()
  await shareToWeChat(page)
  await expect(page).toHaveURL('/activityRank/9904')
  await expect(page.getByText('总分').first()).toBeVisible()
})

test('scrolls to the entries of a contest, and updates the contest after a vote on its shortlist', async ({ page }) => {
  await page.goto('/activity/9932')
  await page.getByText('为你心怡的作品投票吧').click()
  await expect(page.getByText('谁家的戚风最高')).not.toBeInViewport()

  await page.goto('/activity/9952')
  await page.getByText('给入围食谱投票').click()
  // Wait for the shortlist. Its cards have titles, unlike those on the contest page below.
  await expect(page.getByText('带去公司的可可香蕉卷')).toBeVisible()
  await tap(page, '支持Ta')
  await page.getByText('确定').click()
  // One of the two buttons is on the contest page below, which also updates immediately.
  await expect(page.getByText('已支持')).toHaveCount(2)
  await page.goBack()
  await expect(page.getByText('已支持')).toHaveCount(1)
})

test('creates only one wish when the server rejects the first attempt to add it to the wall', async ({
  page,
  service,
}) => {
  const posts: string[] = []
  page.on('request', (request) => {
    if (request.url().includes('/dish/add')) posts.push(request.url())
  })
  await page.goto('/activity/9944')
  await page.getByText('填写心愿').click()
  await page.getByPlaceholder('编辑你的心愿~').fill('给奶奶烤栗子面包')
  await addPicture(page, () => page.getByLabel('添加图片').click())
  await service.overrideResponse('/api/activity/join', { code: 1, msg: '心愿墙正在休息' })
  await page.getByText('发布心愿').click()
  await expect(page.getByText('心愿墙正在休息')).toBeVisible()
  await service.overrideResponse('/api/activity/join', {})
  await page.getByText('发布心愿').click()
  await expect(page).toHaveURL('/activity/9944')
  await tap(page, '给奶奶烤栗子面包')
  await expect(page.getByText('分享给好友')).toBeVisible()
  expect(posts).toHaveLength(1)
})

test('creates only one wish when the app is killed while adding it to the wall', async ({ page }) => {
  const posts = recordRequestPaths(page, '/dish/add')
  const text = page.getByPlaceholder('编辑你的心愿~')
  await page.goto('/wishActivityEdit/9944')
  await text.fill('给奶奶烤栗子面包')
  await reloadDuringRequest(page, 'activity/join', () => page.getByText('发布心愿').click())
  await expect(text).toHaveValue('给奶奶烤栗子面包')
  await page.getByText('发布心愿').click()
  await tap(page, '去看看')
  await expect(page).toHaveURL('/activity/9944')
  await expect(page.getByText('给奶奶烤栗子面包').first()).toBeVisible()
  expect(posts).toHaveLength(1)
})

test('keeps the draft of a reply after a step back, and does not add it twice when the response is lost', async ({
  page,
}) => {
  await page.goto('/activity/9914')
  const join = page.getByText('参与活动', { exact: true })
  await join.click()
  await page.getByLabel('请输入回复内容').fill('第一次做的是吐司')
  await page.goBack()
  await join.click()
  await expect(page.getByLabel('请输入回复内容')).toHaveValue('第一次做的是吐司')
  await dropNextResponse(page, 'activity/join')
  await page.getByText('确定').click()
  await expect(page.getByText('没有收到回复，但可能已经成功了')).toBeVisible()
  await page.getByText('确定').click()
  await tap(page, '去看看')
  await expect(page.getByLabel('请输入回复内容')).toHaveCount(0)
  await expect(page.getByText('你的参与（1）')).toBeVisible()
})

test('keeps the picture of a reply after a step back, also during its upload', async ({ page, service }) => {
  await page.goto('/activity/9938')
  const join = page.getByText('参与活动', { exact: true })
  await join.click()
  await service.overrideResponse('/api/file/uploadImage', { delay: 1000 })
  await choosePictures(page, 1, () => page.getByLabel('添加图片').click())
  await expect(page.getByText(/^\d+%$/)).toBeVisible()
  for (const state of ['uploading', 'uploaded']) {
    await page.goBack()
    await join.click()
    await expect(page.getByLabel('更换图片'), state).toBeVisible()
    await expect(page.getByText(/^\d+%$/)).toBeHidden()
  }
  await page.getByRole('textbox').fill('刚擦过的台面')
  await page.getByText('确定').click()
  await expect(page.getByText('你的参与（1）')).toBeVisible()
  await join.click()
  await expect(page.getByRole('textbox')).toHaveValue('')
})

test('offers to join only after it has loaded whether the user has joined', async ({ page, service }) => {
  await service.overrideResponse('/api/activity/getClientComponent', { code: 1, msg: '休息一下' })
  await page.goto('/activity/9918')
  const retry = locateOnTopScreen(page, '加载失败，点击重试')
  await expect(retry).toBeVisible()
  await expect(page.getByText('申请试用', { exact: true })).toBeHidden()
  await service.overrideResponse('/api/activity/getClientComponent', {})
  await retry.click()
  await page.getByText('申请试用', { exact: true }).click()
  await expect(page.getByText('申请试用成功')).toBeVisible()
})

test('shows the lucky number of a dish after the activity is shared', async ({ page }) => {
  await page.goto('/activity/9934')
  await addPicture(page, () => page.getByText('上传你的作品').click())
  await page.getByRole('button', { name: '发布' }).click()
  await page.getByText('关闭').click()
  await page.waitForURL(/\/dish\/\d+$/)
  await page.goBack()
  await expect(page.getByText('分享后才能查看幸运号码哦')).toHaveCount(2)
  await shareToWeChat(page)
  await expect(page.getByText(/已参与，你的幸运号码为：\d+/)).toBeVisible()
})

test('limits the height of a long list of lucky numbers, and lets the user scroll it', async ({ page, service }) => {
  const data = Array.from({ length: 40 }, (_, index) => ({
    contentActivityComponentId: index,
    luckyNum: 100_001 + index,
  }))
  await service.overrideResponse('/api/activity/getClientComponent', {
    data: { activity: { activityClient: { data, count: 40 } } },
  })
  await page.goto('/activity/9908')
  const numbers = page.getByText(/你的幸运号码为：.*100040/)
  const box = async () => (await numbers.boundingBox()) ?? { y: 0, height: 0 }
  await expect.poll(async () => (await box()).y).toBeGreaterThan(740)
  await page.mouse.move(200, 820)
  const scrollToEnd = async () => {
    // Repeat this, because a busy page may miss a wheel event.
    await page.mouse.wheel(0, 1000)
    const { y, height } = await box()
    return y + height
  }
  await expect.poll(scrollToEnd).toBeLessThan(844)
})
