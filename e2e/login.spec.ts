import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { expireSession, recordRequestPaths, tap, waitForNetworkIdle } from './pageHelpers'

const PASSWORD = 'panquo123'
/** Phone number of a member who has not linked WeChat or QQ. */
const UNLINKED_PHONE = '13800000000'
/** Phone number of a member who has linked WeChat and QQ. */
const LINKED_PHONE = '13900001001'

const tapButton = (page: Page, name: string) => page.getByRole('button', { name }).last().click()
const field = (page: Page, name: string) => page.getByRole('textbox', { name })
const fillInField = (page: Page, name: string, text: string) => field(page, name).fill(text)

/** Accepts the terms on the login page, and opens the page for the login by phone number and password. */
async function openPhoneLogin(page: Page) {
  await page.getByLabel('同意').click()
  await tap(page, '其他登录方式')
}

async function logIn(page: Page, phone: string, password = PASSWORD) {
  await fillInField(page, '请输入手机号', phone)
  await fillInField(page, '请输入密码', password)
  await tapButton(page, '登录')
}

/** Returns the text in the captcha image of the page that asks for the phone number. */
async function getCaptchaText(page: Page, service: { getVerificationCodes(): Promise<Record<string, string>> }) {
  const address = await page.getByLabel('刷新').locator('img').last().getAttribute('src')
  return Object.entries(await service.getVerificationCodes()).find(([name]) => address?.includes(name))?.[1] ?? ''
}

test('logs in a guest who taps "我", links WeChat, and opens the page of the user', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('tab', { name: '我' }).click()
  await tap(page, '其他登录方式')
  await expect(page.getByText('请阅读并同意《服务条款》和《隐私政策》')).toBeVisible()
  await openPhoneLogin(page)
  // The number of `UNLINKED_PHONE`, as phones copy it from the contacts.
  await logIn(page, '+86 138 0000 0000')
  await expect(page.getByText('登录成功')).toBeVisible()

  await tap(page, '绑定微信')
  await tap(page, '小麦')
  await expect(page.getByText('该帐号已注册')).toBeVisible()
  await tap(page, '确定')
  await tap(page, '我知道了')
  await expect(page).toHaveURL('/self/11?isHome=true')
})

test('keeps the phone number after a wrong password, and opens the requested page after the login', async ({
  page,
}) => {
  await page.clock.install()
  await page.goto('/client/13')
  await openPhoneLogin(page)
  await logIn(page, LINKED_PHONE, 'panquo321')
  await expect(page.getByText('手机号或密码错误')).toBeVisible()
  await expect(field(page, '请输入手机号')).toHaveValue(LINKED_PHONE)

  await page.clock.runFor(2000)
  await fillInField(page, '请输入密码', PASSWORD)
  await field(page, '请输入密码').press('Enter')
  await expect(page).toHaveURL('/client/13')
  await page.goBack()
  await expect(page).toHaveURL('/')
})

test('closes all login pages when a slow login succeeds, also those that were opened meanwhile', async ({
  page,
  service,
}) => {
  await service.overrideResponse('/api/login/phoneLogin', { delay: 1000 })
  await page.goto('/client/13')
  await openPhoneLogin(page)
  await logIn(page, LINKED_PHONE)
  await tap(page, '注册')
  await expect(field(page, '请输入验证码')).toBeVisible()
  await expect(page).toHaveURL('/client/13')
})

test('shows no message for a canceled WeChat login, and opens the requested page after a login', async ({ page }) => {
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

test('lets the user correct wrong codes during the registration, and then returns to the previous screen', async ({
  page,
  service,
}) => {
  const phone = '13911112222'
  await page.clock.install()
  await page.goto('/comment/1002')
  await page.getByText('谢谢喜欢，等你交作业！').click()
  await openPhoneLogin(page)
  await tap(page, '注册')
  // Fill in the phone number last: the login page below has the same field, and is only hidden once this page has slid
  // in.
  await fillInField(page, '请输入验证码', '0000')
  await fillInField(page, '请输入手机号', UNLINKED_PHONE)
  await tapButton(page, '下一步')
  await expect(page.getByText('该手机号已注册')).toBeVisible()
  await fillInField(page, '请输入手机号', phone)
  const picture = await getCaptchaText(page, service)
  await tapButton(page, '下一步')
  await expect(page.getByText('验证码错误')).toBeVisible()
  // The app loads another captcha after a wrong code.
  await expect.poll(() => getCaptchaText(page, service)).not.toBe(picture)
  await fillInField(page, '请输入验证码', await getCaptchaText(page, service))
  await tapButton(page, '下一步')

  await fillInField(page, '请输入短信验证码', '000000')
  await fillInField(page, '请输入6位以上密码', PASSWORD)
  await page.clock.runFor(3000)
  await expect(page.getByText('验证码错误')).toBeHidden()
  await tapButton(page, '完成')
  await expect(page.getByText('验证码错误')).toBeVisible()
  await fillInField(page, '请输入短信验证码', (await service.getVerificationCodes())[phone])
  // The SMS code is valid only once, but the app has received a token for it that is also valid for the next attempt.
  await service.overrideResponse('/api/login/register', { code: 1, msg: '密码太简单' })
  await tapButton(page, '完成')
  await expect(page.getByText('密码太简单')).toBeVisible()
  await service.overrideResponse('/api/login/register', {})
  await tapButton(page, '完成')
  await expect(page.getByText('注册成功')).toBeVisible()
  await expect(page).toHaveURL('/account/community/bind')
  const session = await page.evaluate(() => JSON.parse(localStorage.client_info))
  expect(session).toMatchObject({ phone, name: expect.stringContaining('烘焙新人') })
  await page.goBack()
  await expect(page).toHaveURL('/comment/1002')
})

test('opens the requested page after the registration', async ({ page, service }) => {
  const phone = '13911114444'
  await page.goto('/accountSetting')
  await openPhoneLogin(page)
  await tap(page, '注册')
  // Fill in the phone number last: the login page below has the same field, and is only hidden once this page has slid
  // in.
  await fillInField(page, '请输入验证码', await getCaptchaText(page, service))
  await fillInField(page, '请输入手机号', phone)
  await tapButton(page, '下一步')
  await fillInField(page, '请输入6位以上密码', PASSWORD)
  await fillInField(page, '请输入短信验证码', (await service.getVerificationCodes())[phone])
  await tapButton(page, '完成')

  await tap(page, '绑定微信')
  await tap(page, '新朋友')
  await tap(page, '我知道了')
  await expect(page).toHaveURL('/accountSetting')
  await expect(page.getByText('新朋友')).toBeVisible()
})

test('asks users who declined the privacy policy to accept it before the login', async ({ page }) => {
  await page.addInitScript(() => localStorage.setItem('pqo_simulated_privacy_mode', '2'))
  await page.goto('/client/13')
  await tap(page, '同意并开启完整功能')
  await expect(page.getByText('已同意《隐私政策》，请重新操作')).toBeVisible()
  await page.getByRole('tab', { name: '我' }).click()
  await expect(page).toHaveURL('/login')
})

test('lets the user retry when the area codes fail to load', async ({ page, service }) => {
  await service.overrideResponse('/api/account/getAreaCode', { code: 1, msg: '休息一下' })
  await page.goto('/pqoLogin')
  await tap(page, '+86')
  await expect(page.getByText('休息一下')).toBeVisible()
  await service.reset()
  await tap(page, '刷新')
  await tap(page, '中国香港')
  await expect(page.getByText('+852')).toBeVisible()
})

test('replaces a forgotten password with a second SMS code, and opens the requested page after the login', async ({
  page,
  service,
}) => {
  await page.clock.install()
  await page.goto('/accountSetting')
  await openPhoneLogin(page)
  await fillInField(page, '请输入密码', 'wrong password')
  await tap(page, '忘记密码')
  // Fill in the phone number last: the login page below has the same field, and is only hidden once this page has slid
  // in.
  await fillInField(page, '请输入验证码', await getCaptchaText(page, service))
  await fillInField(page, '请输入手机号', UNLINKED_PHONE)
  await tapButton(page, '下一步')

  await fillInField(page, '请输入短信验证码', '000000')
  await fillInField(page, '请输入6位以上密码', 'sauerteig')
  await page.clock.runFor(60_000)
  await tap(page, '重新获取')
  await expect(field(page, '请输入短信验证码')).toHaveValue('')
  await fillInField(page, '请输入短信验证码', (await service.getVerificationCodes())[UNLINKED_PHONE])
  await tapButton(page, '完成')
  await expect(page.getByText('重置密码成功,请重新登录')).toBeVisible()
  await expect(field(page, '请输入密码')).toHaveValue('')
  await logIn(page, UNLINKED_PHONE, 'sauerteig')
  await expect(page.getByText('登录成功')).toBeVisible()
  await expect(page).toHaveURL('/accountSetting')
})

test('keeps the text of a comment if the session has expired, and posts it after the login', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/comment/1002')
  await page.getByText('发表评论').click()
  const comment = page.getByPlaceholder('请输入评论')
  await comment.fill('烤了两盘')
  await expireSession(page)
  await page.getByText('确定').click()
  await openPhoneLogin(page)
  await logIn(page, UNLINKED_PHONE)
  // The app doesn't offer to link WeChat until the comment is posted.
  await expect(page).toHaveURL('/comment/1002')
  await expect(comment).toHaveValue('烤了两盘')
  await page.getByText('确定').click()
  await expect(page.getByText('烤了两盘')).toBeVisible()
})

test('shows the home page to guests if the session has expired and the user cancels the login', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/show')
  await page.getByText('学堂作业').waitFor()
  await expireSession(page)
  // The home page requests the user's data, which opens the login page. After the user has closed that, the home page
  // repeats the request, but must not open the login page again.
  await page.getByRole('tab', { name: '首页' }).click()
  await expect(page).toHaveURL('/login')
  await page.goBack()
  await expect(page.getByText('本周食单')).toBeVisible()
  await expect(page).toHaveURL('/')
})

test('asks for confirmation before a link changes an account', async ({ page, service }) => {
  await service.logIn()
  // The security code in this link may belong to the phone of somebody else.
  const bindings = recordRequestPaths(page, 'bindPhone')
  await page.goto('/password?type=bindingUnRegister&securityCode=a')
  await fillInField(page, '设置一个密码，最少6位', PASSWORD)
  await tap(page, '完成')
  await tap(page, '取消')
  await tap(page, '完成')
  expect(bindings).toEqual([])
  await tap(page, '是的')
  await expect(page.getByText('验证已过期，请重新获取验证码')).toBeVisible()

  // This link would send an SMS code to the phone of somebody else. The app asks for the phone number instead.
  await page.goto('/auth?type=binding&phone=13911115555&areaCode=%2B86')
  await expect(page).toHaveURL('/register?type=binding')

  const enrolments = recordRequestPaths(page, 'beta')
  await page.goto('/live/test/invitation?courseId=8515')
  await page.getByText('报名链接里的课程').waitFor()
  expect(enrolments).toEqual([])
  await tap(page, '确定')
  await expect.poll(() => enrolments).toContain('/api/beta/applyCourse')
})

test('ignores the phone number in a link, also after a login', async ({ page }) => {
  await page.goto('/auth?type=changeBind&phone=13911115555&areaCode=%2B86')
  await openPhoneLogin(page)
  await logIn(page, LINKED_PHONE)
  await expect(page).toHaveURL('/account/phone/change?type=changeBind')
  await page.goBack()
  await expect(page).toHaveURL('/')
})

test('does not open other websites from a link after a login', async ({ page }) => {
  await page.goto(`/login?redirect=${encodeURIComponent('https://a.test/login')}`)
  await openPhoneLogin(page)
  await logIn(page, LINKED_PHONE)
  await expect(page).toHaveURL('/')
  await waitForNetworkIdle(page)
  await expect(page).toHaveURL('/')
})
