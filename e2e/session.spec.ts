import type { Page } from '@playwright/test'
import { expect, test } from './app'
import { allAnswers, endSession, logInByPhone, tap } from './page'

const ROOM = '/live/room/8503'
const STUDENT = 13
const STUDENT_PHONE = '13900001002'

/** The member whom the tests log in. */
const PHONE = '13800000000'
const OTHER_PHONE = '13900001001'

/** Has a member's phone on screen when the service forgets the member, and the login page above it. */
async function expire(page: Page) {
  await page.goto('/accountSetting')
  await expect(page.getByText(PHONE)).toBeVisible()
  await endSession(page)
  await tap(page, PHONE)
  await expect(page).toHaveURL(/\/login/)
}

test('who logs in after another member finds the own data on every screen that is open', async ({ page, service }) => {
  await service.logIn()
  await expire(page)
  await logInByPhone(page, OTHER_PHONE)
  await expect(page.getByText('您当前手机号为 139****1001')).toBeVisible()
  await page.goBack()
  await expect(page.getByText(OTHER_PHONE)).toBeVisible()
  await expect(page.getByText(PHONE)).toHaveCount(0)
})

test('who does not want to log in again leaves the screens of the member', async ({ page, service }) => {
  await service.logIn()
  await expire(page)
  await page.goBack()
  await expect(page).toHaveURL('/')
  await expect(page.getByText(PHONE)).toHaveCount(0)
  await expect(page.getByText('食谱分类')).toBeVisible()
  await allAnswers(page)
  await expect(page).toHaveURL('/')
})

test('a student whose session has expired logs in and is in the live room', async ({ page, service }) => {
  await service.logIn(STUDENT)
  await page.context().clearCookies()
  await page.goto(ROOM)
  await logInByPhone(page, STUDENT_PHONE)
  await expect(page).toHaveURL(ROOM)
  await expect(page.getByText('大家好，欢迎来到直播间！')).toBeAttached()
})

test('who starts with an expired session sees the home feed, and what a link opens', async ({ page, service }) => {
  await service.logIn()
  await page.context().clearCookies()
  await page.goto('/recipe/1001')
  await expect(page.getByText('热门问答')).toBeAttached()
  await allAnswers(page)
  await expect(page.getByText('抱歉，页面无法访问')).toHaveCount(0)
  await expect(page.getByText('加载失败')).toHaveCount(0)
})

test('who changes the password is at home and asked to log in once', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/accountSetting')
  await tap(page, '修改密码')
  const picture = page.getByLabel('刷新').locator('img').last()
  await page.getByRole('textbox', { name: '请输入手机号' }).fill(PHONE)
  await expect(picture).toBeVisible()
  const address = (await picture.getAttribute('src')) ?? ''
  const code = Object.entries(await service.codes()).find(([name]) => address.includes(name))?.[1] ?? ''
  await page.getByRole('textbox', { name: '请输入验证码' }).fill(code)
  await page.getByRole('button', { name: '下一步' }).last().click()
  await page.getByPlaceholder('请输入6位以上密码').fill('sauerteig')
  await page.getByPlaceholder('请输入短信验证码').fill((await service.codes())[PHONE])
  await page.getByRole('button', { name: '完成' }).last().click()
  await expect(page).toHaveURL('/pqoLogin')
  await page.goBack()
  await expect(page).toHaveURL('/')
  await expect(page.getByText(PHONE)).toHaveCount(0)
  await allAnswers(page)
  await expect(page).toHaveURL('/')
})
