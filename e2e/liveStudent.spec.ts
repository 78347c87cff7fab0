/*
 * Walks through the pages of a student, from unread messages and purchases to a search that ends
 * at a lesson, and checks the list of courses with missing homework. Each test logs in by itself,
 * because the two use different accounts.
 */
import { expect, test } from './fixtures'
import { tap } from './pageHelpers'

const STUDENT_CLIENT_ID = 13

test('opens the messages, purchases and courses of a live lesson student', async ({ page, service }) => {
  await service.logIn(STUDENT_CLIENT_ID)
  await page.goto('/live/client')
  await expect(page.getByLabel('未读')).toBeVisible()
  await page.getByText('消息').click()
  await expect(page.getByText('报名成功').first()).toBeVisible()
  await page.getByRole('button', { name: '返回' }).click()
  // The marker was visible before the messages were opened, so its absence shows that reading them
  // cleared it.
  await expect(page.getByLabel('未读')).toHaveCount(0)

  await page.getByText('购买记录').click()
  // Matches any amount, but insists on two decimals, such as `￥45.00`.
  await expect(page.getByText(/实付：￥\d+\.\d\d/).first()).toBeVisible()
  await page.getByRole('button', { name: '返回' }).click()
  await tap(page, '我的课程')
  await page.getByLabel('搜索').click()
  await page.getByPlaceholder('搜索已报名课程').fill('可颂')
  await page.getByPlaceholder('搜索已报名课程').press('Enter')
  await page.getByText('讲师：阿泽面包房').click()
  await expect(page).toHaveURL('/live/lesson/8503')
})

test('lists courses whose homework is not submitted yet on a separate tab', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/live/client/course?type=unsubmittedWork')
  await expect(page.getByText('学霸排行榜')).toBeVisible()
  await tap(page, '瑞士卷不开裂的秘密')
  await expect(page).toHaveURL('/lesson?contentId=8512')
})
