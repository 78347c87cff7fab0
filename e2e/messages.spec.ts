/*
 * Exercises the notification screens: the unread count, replies, thanks for rewards, official
 * messages and a change of user. The tests of replies, thanks and clearing make the server refuse
 * first, check that the app has kept its state, then lift the refusal with an empty override and
 * repeat the action. Each test logs in by itself, as the member whose notifications it needs.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { locateOnTopScreen, pushScreen, tap } from './pageHelpers'

/**
 * Returns the button on the top screen. The screens below it may contain the same button, but come first in the DOM.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last()

/** Id of a member who has received comments, dishes and answers from others. */
const BAKER_CLIENT_ID = 12

test('shows the number of unread messages on the bell, and reduces it when some were read', async ({
  page,
  service,
}) => {
  await service.logIn(BAKER_CLIENT_ID)
  await page.goto('/')
  const bell = button(page, '消息')
  await expect(bell).toHaveText('16')
  await bell.click()
  await tap(page, '评论、作业')
  // Wait until the list has loaded before leaving it, so that its messages can count as read.
  await expect(page.getByText('评论了你的食谱').first()).toBeVisible()
  await page.goBack()
  await page.goBack()
  // Opening this one category takes 3 off the 16; messages in the other categories stay unread.
  await expect(bell).toHaveText('13')
})

test('replies to a comment from its notification, and keeps the text if the server rejects the reply', async ({
  page,
  service,
}) => {
  await service.logIn(BAKER_CLIENT_ID)
  await service.overrideResponse('/api/comment/writeComment', { code: 1, msg: '评论太快了' })
  await page.goto('/remind/question')
  await page.getByText('回复', { exact: true }).first().click()
  const input = page.getByRole('textbox')
  await input.fill('谢谢，今晚就试')
  await page.goBack()
  // Once the first input is gone, the text found below must come from a draft that the app kept,
  // not from a field that stayed open.
  await expect(input).toHaveCount(0)
  await page.getByText('回复', { exact: true }).first().click()
  await expect(input).toHaveValue('谢谢，今晚就试')
  await tap(page, '确定')
  await expect(page.getByText('评论太快了')).toBeVisible()
  await expect(input).toHaveValue('谢谢，今晚就试')
  await service.overrideResponse('/api/comment/writeComment', {})
  // Sends the text that is still in the field. Success is recognized by the move to the answer
  // screen, which shows the reply.
  await tap(page, '确定')
  await expect(page).toHaveURL(/answer\/\d+/)
  await expect(page.getByText('谢谢，今晚就试')).toBeVisible()
})

test('thanks users for their rewards one by one, or all users of the last days at once', async ({ page, service }) => {
  await service.logIn(BAKER_CLIENT_ID)
  await service.overrideResponse('/api/content/thank', { code: 1, msg: '休息一下' })
  await page.goto('/remind/reward')
  const thanked = page.getByText('已答谢')
  // The exact match leaves out the labels for thanked rewards and for thanking everyone, which
  // contain the same word and would shift the indexes used below.
  const thank = page.getByText('答谢', { exact: true })
  await thank.first().click()
  await expect(page.getByText('休息一下')).toBeVisible()
  await expect(thanked).toHaveCount(0)
  await service.overrideResponse('/api/content/thank', {})
  await thank.nth(2).click()
  await expect(thanked).toHaveCount(1)
  await tap(page, '一键答谢')
  // The second tap must not press anything in the list that the closing dialog uncovers.
  await page.getByText('确定', { exact: true }).dblclick()
  await expect(page.getByText('答谢成功')).toBeVisible()
  // One reward was thanked singly before, so a second label shows that thanking everyone worked
  // too.
  await expect(thanked.nth(1)).toBeVisible()
  await expect(page).toHaveURL('/remind/reward')
})

test('opens official messages, and removes them from the list only after the server has deleted them', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/remind/letter')
  const news = page.getByText('Panquo社区公约更新')
  await news.click()
  await expect(locateOnTopScreen(page, /请发布自己拍摄的照片/)).toBeVisible()
  await tap(page, '确定')

  await button(page, '编辑').click()
  // In edit mode, a tap on the message selects it for deletion instead of opening it.
  await news.click()
  await button(page, '删除').click()
  await tap(page, '确定')
  await expect(page.getByText('消息删除成功')).toBeVisible()
  await expect(news).toBeHidden()

  const prize = page.getByText('中奖消息')
  await service.overrideResponse('/api/letter/clear', { code: 1, msg: '休息一下' })
  await button(page, '清空').click()
  await tap(page, '确定')
  await expect(page.getByText('休息一下')).toBeVisible()
  // The message must survive the refused request; the list may become empty only after the
  // successful one below.
  await expect(prize).toBeVisible()
  await service.overrideResponse('/api/letter/clear', {})
  await button(page, '清空').click()
  await tap(page, '确定')
  await expect(page.getByText('暂无内容')).toBeVisible()
})

test('does not show messages of the previous user after another login, even if loading fails', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/remind/all')
  const newest = page.getByText('圆圆妈妈关注了你')
  await expect(newest).toBeVisible()
  // Don't use `page.goto` here: it would reload the app and discard the previous user's messages
  // from memory, which are what this test looks for.
  await pushScreen(page, '/account')
  await tap(page, '退出登录')
  await expect(page).toHaveURL('/')

  await service.overrideResponse('/api/remind/getAllRemindNum', { code: 1, msg: '休息一下' })
  await button(page, '消息').click()
  await page.getByLabel('同意').click()
  await tap(page, '使用微信登录')
  await tap(page, '小麦')
  // Wait for a message of the new user first. Otherwise the check below could pass before the list
  // has appeared.
  await expect(page.getByText('有Tovli关注了你')).toBeVisible()
  await expect(newest).toHaveCount(0)
})
