import type { Page } from '@playwright/test'
import { expect, test } from './app'
import { allAnswers, endSession, loseAnswer, requests, tap } from './page'

const PASSWORD = 'panquo123'
/** Has only a phone. */
const NEWCOMER = '13800000000'
/** Logs in with WeChat and QQ too. */
const BAKER = '13900001001'

/** Waits until the form is complete: what is typed while its screen slides in counts once it has arrived. */
const send = (page: Page, name: string) => page.getByRole('button', { name }).last().click()
const field = (page: Page, name: string) => page.getByRole('textbox', { name })
const type = (page: Page, name: string, text: string) => field(page, name).fill(text)

/** From the login page to the one for phone and password. */
async function chooseOtherWays(page: Page) {
  await page.getByLabel('同意').click()
  await tap(page, '其他登录方式')
}

async function logIn(page: Page, phone: string, password = PASSWORD) {
  await type(page, '请输入手机号', phone)
  await type(page, '请输入密码', password)
  await send(page, '登录')
}

/** What the picture on the phone step shows. */
async function readPicture(page: Page, service: { codes(): Promise<Record<string, string>> }) {
  const address = await page.getByLabel('刷新').locator('img').last().getAttribute('src')
  return Object.entries(await service.codes()).find(([name]) => address?.includes(name))?.[1] ?? ''
}

test('a guest who taps "我" logs in by phone, binds WeChat and stands on the own page', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('tab', { name: '我' }).click()
  await tap(page, '其他登录方式')
  await expect(page.getByText('请阅读并同意《服务条款》和《隐私政策》')).toBeVisible()
  await chooseOtherWays(page)
  await logIn(page, NEWCOMER)
  await expect(page.getByText('登录成功')).toBeVisible()

  await tap(page, '绑定微信')
  await tap(page, '小麦')
  await expect(page.getByText('该帐号已注册')).toBeVisible()
  await tap(page, '确定')
  await tap(page, '我知道了')
  await expect(page).toHaveURL('/self/11?isHome=true')
})

test('after a wrong password the next try leads to the page that the guest wanted', async ({ page }) => {
  await page.clock.install()
  await page.goto('/client/13')
  await chooseOtherWays(page)
  await logIn(page, BAKER, 'panquo321')
  await expect(page.getByText('手机号或密码错误')).toBeVisible()
  await expect(field(page, '请输入手机号')).toHaveValue(BAKER)

  await page.clock.runFor(2000)
  await type(page, '请输入密码', PASSWORD)
  await field(page, '请输入密码').press('Enter')
  await expect(page).toHaveURL('/client/13')
  await page.goBack()
  await expect(page).toHaveURL('/')
})

test('a login that succeeds late also ends the pages that the user has opened meanwhile', async ({ page, service }) => {
  await service.trouble('/api/login/phoneLogin', { delay: 1000 })
  await page.goto('/client/13')
  await chooseOtherWays(page)
  await logIn(page, BAKER)
  await tap(page, '注册')
  await expect(field(page, '请输入验证码')).toBeVisible()
  await expect(page).toHaveURL('/client/13')
})

test('a cancelled WeChat login says nothing, a completed one leads on', async ({ page }) => {
  await page.clock.install()
  await page.goto('/client/13')
  await page.getByLabel('同意').click()
  await tap(page, '使用微信登录')
  await tap(page, '返回')
  await page.clock.runFor(1000)
  await expect(page.getByRole('status')).toHaveCount(0)
  await page.clock.runFor(1000)
  await tap(page, '使用微信登录')
  await tap(page, '小麦')
  await expect(page).toHaveURL('/client/13')
})

test('a guest who registers instead stands above the screen that led to the login', async ({ page, service }) => {
  const phone = '13911112222'
  await page.clock.install()
  await page.goto('/comment/1002')
  await page.getByText('谢谢喜欢，等你交作业！').click()
  await chooseOtherWays(page)
  await tap(page, '注册')
  // The phone comes second: the page below has a field for it too.
  await type(page, '请输入验证码', '0000')
  await type(page, '请输入手机号', NEWCOMER)
  await send(page, '下一步')
  await expect(page.getByText('该手机号已注册')).toBeVisible()
  await type(page, '请输入手机号', phone)
  const picture = await readPicture(page, service)
  await send(page, '下一步')
  await expect(page.getByText('验证码错误')).toBeVisible()
  // A wrong answer brings another picture.
  await expect.poll(() => readPicture(page, service)).not.toBe(picture)
  await type(page, '请输入验证码', await readPicture(page, service))
  await send(page, '下一步')

  await type(page, '请输入短信验证码', '000000')
  await type(page, '请输入6位以上密码', PASSWORD)
  await page.clock.runFor(3000)
  await expect(page.getByText('验证码错误')).toBeHidden()
  await send(page, '完成')
  await expect(page.getByText('验证码错误')).toBeVisible()
  await type(page, '请输入短信验证码', (await service.codes())[phone])
  // The code has served, and its proof is good for another try.
  await service.trouble('/api/login/register', { code: 1, msg: '密码太简单' })
  await send(page, '完成')
  await expect(page.getByText('密码太简单')).toBeVisible()
  await service.trouble('/api/login/register', {})
  await send(page, '完成')
  await expect(page.getByText('注册成功')).toBeVisible()
  await expect(page).toHaveURL('/account/community/bind')
  const session = await page.evaluate(() => JSON.parse(localStorage.client_info))
  expect(session).toMatchObject({ phone, name: expect.stringContaining('烘焙新人') })
  await page.goBack()
  await expect(page).toHaveURL('/comment/1002')
})

test('a guest who registers to reach a page is there after binding WeChat, also when an answer is lost', async ({
  page,
  service,
}) => {
  const phone = '13911114444'
  await page.goto('/accountSetting')
  await chooseOtherWays(page)
  await tap(page, '注册')
  // The login page below has a field for the phone too, and must be covered by then.
  await type(page, '请输入验证码', await readPicture(page, service))
  await type(page, '请输入手机号', phone)
  await send(page, '下一步')
  await type(page, '请输入6位以上密码', PASSWORD)
  await type(page, '请输入短信验证码', (await service.codes())[phone])
  await loseAnswer(page, 'login/register')
  await send(page, '完成')

  await tap(page, '绑定微信')
  await tap(page, '新朋友')
  await tap(page, '我知道了')
  await expect(page).toHaveURL('/accountSetting')
  await expect(page.getByText('新朋友')).toBeVisible()
})

test('who has declined the privacy policy is asked for it before the login, also when the app starts there', async ({
  page,
}) => {
  await page.addInitScript(() => localStorage.setItem('pqo_simulated_privacy_mode', '2'))
  await page.goto('/client/13')
  await tap(page, '同意并开启完整功能')
  await expect(page.getByText('已同意《隐私政策》，请重新操作')).toBeVisible()
  await page.getByRole('tab', { name: '我' }).click()
  await expect(page).toHaveURL('/login')
})

test('the list of area codes can be loaded again', async ({ page, service }) => {
  await service.trouble('/api/account/getAreaCode', { code: 1, msg: '休息一下' })
  await page.goto('/pqoLogin')
  await tap(page, '+86')
  await expect(page.getByText('休息一下')).toBeVisible()
  await service.reset()
  await tap(page, '刷新')
  await tap(page, '中国香港')
  await expect(page.getByText('+852')).toBeVisible()
})

test('who replaces a forgotten password with the help of a second code gets to the page wanted before', async ({
  page,
  service,
}) => {
  await page.clock.install()
  await page.goto('/accountSetting')
  await chooseOtherWays(page)
  await tap(page, '忘记密码')
  // The phone comes second: the login page below has a field for it too, and must be covered by then.
  await type(page, '请输入验证码', await readPicture(page, service))
  await type(page, '请输入手机号', NEWCOMER)
  await send(page, '下一步')

  await type(page, '请输入短信验证码', '000000')
  await type(page, '请输入6位以上密码', 'sauerteig')
  await page.clock.runFor(60_000)
  await tap(page, '重新获取')
  await expect(field(page, '请输入短信验证码')).toHaveValue('')
  await type(page, '请输入短信验证码', (await service.codes())[NEWCOMER])
  await send(page, '完成')
  await expect(page.getByText('重置密码成功,请重新登录')).toBeVisible()
  await logIn(page, NEWCOMER, 'sauerteig')
  await expect(page.getByText('登录成功')).toBeVisible()
  await expect(page).toHaveURL('/accountSetting')
})

test('a user whom the service has forgotten logs in again and finds the comment as it was', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/comment/1002')
  await page.getByText('发表评论').click()
  const comment = page.getByPlaceholder('请输入评论')
  await comment.fill('烤了两盘')
  await endSession(page)
  await page.getByText('确定').click()
  await chooseOtherWays(page)
  await logIn(page, NEWCOMER)
  // The offer to bind WeChat waits until the comment is written.
  await expect(page).toHaveURL('/comment/1002')
  await expect(comment).toHaveValue('烤了两盘')
  await page.getByText('确定').click()
  await expect(page.getByText('烤了两盘')).toBeVisible()
})

test('a forgotten user who does not want to log in again goes on as a guest', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/show')
  await page.getByText('学堂作业').waitFor()
  await endSession(page)
  // Home asks for the user's own state, and asks again after the login page.
  await page.getByRole('tab', { name: '首页' }).click()
  await expect(page).toHaveURL('/login')
  await page.goBack()
  await expect(page.getByText('本周食单')).toBeVisible()
  await expect(page).toHaveURL('/')
})

test('a link changes nothing in an account before its member has agreed', async ({ page, service }) => {
  await service.logIn()
  // A phone that somebody else may have proven.
  const bindings = requests(page, 'bindPhone')
  await page.goto('/password?type=bindingUnRegister&securityCode=a')
  await type(page, '设置一个密码，最少6位', PASSWORD)
  await tap(page, '完成')
  await tap(page, '取消')
  await tap(page, '完成')
  expect(bindings).toEqual([])
  await tap(page, '是的')
  await expect(page.getByText('验证已过期，请重新获取验证码')).toBeVisible()

  // One whose code comes with the link.
  await page.goto('/auth?type=binding&phone=13911115555&areaCode=%2B86')
  await expect(page).toHaveURL('/register?type=binding')

  const enrolments = requests(page, 'beta')
  await page.goto('/live/test/invitation?courseId=8515')
  await page.getByText('报名链接里的课程').waitFor()
  expect(enrolments).toEqual([])
  await tap(page, '确定')
  await expect.poll(() => enrolments).toContain('/api/beta/applyCourse')
})

test('a guest who logs in for a link finds no step for the phone of somebody else', async ({ page }) => {
  await page.goto('/auth?type=changeBind&phone=13911115555&areaCode=%2B86')
  await chooseOtherWays(page)
  await logIn(page, BAKER)
  await expect(page).toHaveURL('/account/phone/change?type=changeBind')
  await page.goBack()
  await expect(page).toHaveURL('/')
})

test('after a login a link leads to no page outside the app', async ({ page }) => {
  await page.goto(`/login?redirect=${encodeURIComponent('https://a.test/login')}`)
  await chooseOtherWays(page)
  await logIn(page, BAKER)
  await expect(page).toHaveURL('/')
  await allAnswers(page)
  await expect(page).toHaveURL('/')
})
