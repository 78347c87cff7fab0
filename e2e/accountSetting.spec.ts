import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { tap, waitForAppealPage, waitForNetworkIdle } from './pageHelpers'

/** Phone number of a member who has not linked WeChat or QQ. */
const UNLINKED_PHONE = '13800000000'
/** Id of a member who has linked WeChat and QQ. */
const LINKED_CLIENT_ID = 12

/** Returns the id of the logged-in member, or 0 for a guest. */
const getLoggedInClientId = (page: Page) => page.evaluate(() => JSON.parse(localStorage.client_info).clientId)
const tapButton = (page: Page, name: string) => page.getByRole('button', { name }).last().click()

test('logs the user out after a change of the phone number', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/accountSetting')
  await tap(page, UNLINKED_PHONE)
  await expect(page.getByText('您当前手机号为 138****0000')).toBeVisible()
  await tapButton(page, '更换手机号')
  const phone = page.getByPlaceholder('请输入手机号')
  await phone.fill('13900001001')
  await tapButton(page, '下一步')
  await expect(page.getByText('该手机号已注册')).toBeVisible()
  await phone.fill('13911113333')
  await tapButton(page, '下一步')
  await page.getByPlaceholder('请输入短信验证码').fill('000000')
  await expect.poll(async () => (await service.getVerificationCodes())['13911113333']).toBeTruthy()
  await page.getByPlaceholder('请输入短信验证码').fill((await service.getVerificationCodes())['13911113333'])
  await tapButton(page, '完成')
  await expect(page).toHaveURL('/')
  expect(await getLoggedInClientId(page)).toBe(0)
})

test('links a WeChat account that belongs to another member after a warning, and unlinks it again', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/accountSetting')
  await service.overrideResponse('/api/v2/bind/wxAppBind', { code: 1, msg: '授权已过期' })
  await tap(page, '微信')
  await tap(page, '小麦')
  await expect(page.getByText('授权已过期')).toBeVisible()
  await expect(page).toHaveURL('/accountSetting')

  await service.overrideResponse('/api/v2/bind/wxAppBind', {})
  await tap(page, '微信')
  await tap(page, '小麦')
  await expect(page.getByText('你要绑定的微信，已经注册过 Panquo 账号')).toBeVisible()
  await tapButton(page, '继续绑定')
  await expect(page).toHaveURL('/accountSetting')
  await expect(page.getByText('小麦', { exact: true })).toBeVisible()

  await page.goto('/accountBinding')
  await tap(page, '微信')
  await tap(page, '确定')
  await expect(page.getByText('解绑成功')).toBeVisible()
  await expect(page.getByText('未绑定')).toHaveCount(2)
})

test('does not show accounts as unlinked before the server has responded', async ({ page, service }) => {
  await service.logIn(LINKED_CLIENT_ID)
  // After some logins, the stored session contains only the user id, and the app has to load the rest.
  await page.addInitScript(() => localStorage.setItem('client_info', '{"clientId":12}'))
  await service.overrideResponse('/api/login/islogin', { data: { clientId: LINKED_CLIENT_ID } })
  await service.overrideResponse('/api/bind/getCommunityBind', { code: 1, msg: '休息一下' })
  await page.goto('/accountSetting')
  await expect(page.getByText('刷新')).toBeVisible()
  await expect(page.getByText('未绑定')).toHaveCount(0)
  await service.overrideResponse('/api/bind/getCommunityBind', {})
  await tap(page, '刷新')
  await expect(page.getByText('微信', { exact: true })).toBeVisible()
  await expect(page.getByText('未绑定')).toHaveCount(0)
})

test('ignores a deep link that would link the WeChat account of somebody else', async ({ page, service }) => {
  const requests: string[] = []
  page.on('request', (request) => requests.push(request.url()))
  await service.logIn()
  await page.goto('/account/community/bindTo?type=wx&code=wechat-002')
  await expect(page).toHaveURL('/')
  expect(requests.filter((address) => address.includes('AppBind'))).toEqual([])
})

test('deletes an account only if it is old enough and the server accepts the request', async ({ page, service }) => {
  await service.logIn(LINKED_CLIENT_ID)
  // After some logins, the stored session contains only the user id, and the app has to load the rest.
  await page.addInitScript(() => localStorage.setItem('client_info', '{"clientId":12}'))
  await service.overrideResponse('/api/login/islogin', {
    data: { clientId: LINKED_CLIENT_ID, createTime: '2099-01-01 00:00:00' },
  })
  await page.goto('/logoff')
  await tapButton(page, '继续注销')
  await expect(page.getByText('新账号注册七天内无法注销，请谅解～')).toBeVisible()

  await service.overrideResponse('/api/login/islogin', {
    data: { clientId: LINKED_CLIENT_ID, createTime: '2020-01-01 00:00:00' },
  })
  await page.reload()
  await tapButton(page, '继续注销')
  await service.overrideResponse('/api/login/deleteAccount', { code: 1, msg: '还有未完成的订单' })
  await tapButton(page, '确认注销')
  await expect(page.getByText('还有未完成的订单')).toBeVisible()
  await service.overrideResponse('/api/login/deleteAccount', {})
  await service.overrideResponse('/api/login/islogin', {})
  await tapButton(page, '确认注销')
  await expect(page.getByText('注销成功')).toBeVisible()
  await expect(page).toHaveURL('/')
  expect(await getLoggedInClientId(page)).toBe(0)
})

test('shows a blocked member only the appeal form, and logs them out after the appeal', async ({ page, service }) => {
  await service.logIn(24)
  await page.goto('/')
  await expect(page).toHaveURL('/appeal')
  await waitForAppealPage(page)
  // Wait for the failed requests of the home page: their error messages would replace the messages of the form.
  await waitForNetworkIdle(page)
  await tap(page, '我要申诉')
  await tapButton(page, '我要申诉')
  await expect(page.getByText('请输入手机号')).toBeVisible()
  await page.getByPlaceholder('用户名').fill('被误封的小陈')
  await page.getByPlaceholder('手机号').fill('13900001013')
  await page.getByText('获取手机').click()
  await expect(page.getByText('秒以后')).toBeVisible()
  await page.getByPlaceholder('验证码').fill((await service.getVerificationCodes())['13900001013'])
  await tapButton(page, '我要申诉')
  await expect(page.getByText('申诉已提交！')).toBeVisible()
  await tapButton(page, '查看申诉状态')
  await expect(page.getByText('申诉状态：待审核')).toBeVisible()
  await tapButton(page, '返回首页')
  await expect(page).toHaveURL('/')
  expect(await getLoggedInClientId(page)).toBe(0)
  // The home page loads only now that the blocked member is logged out. It must start at the top.
  await expect(page.getByText('食谱分类')).toBeInViewport()
})

test('lets a guest accept the privacy policy and turn off personalized recommendations', async ({ page }) => {
  await page.addInitScript(() => {
    if (!localStorage.length) localStorage.setItem('pqo_simulated_privacy_mode', '2')
  })
  await page.goto('/privacy/setting')
  await tap(page, '同意《隐私政策》并开启完整功能')
  await tap(page, '确定')
  await expect(page.getByText('当前处于基本功能模式')).toBeHidden()
  await page.getByLabel('个性化内容推荐').click()
  await page.reload()
  await expect(page.getByLabel('个性化内容推荐')).not.toBeChecked()
})

test('turns push notifications off and on again', async ({ page, service }) => {
  await service.logIn()
  await service.overrideResponse('/api/v2/client/getPushSwitch', { code: 1, msg: '休息一下' })
  await page.goto('/pushSetting')
  await expect(page.getByText('刷新')).toBeVisible()
  await service.overrideResponse('/api/v2/client/getPushSwitch', {})
  await tap(page, '刷新')
  await tap(page, '系统推送通知')
  await tap(page, '确定')
  await expect(page.getByLabel('有人关注我')).toBeHidden()
  await page.reload()
  await tap(page, '开启')
  await expect(page.getByLabel('有人关注我')).toBeChecked()
})
