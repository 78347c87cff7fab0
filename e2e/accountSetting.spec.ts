import type { Page } from '@playwright/test'
import { expect, test } from './app'
import { allAnswers, endSession, readNotice, tap } from './page'

/** Logs in by phone alone. */
const PHONE = '13800000000'
/** Has WeChat and QQ, too. */
const BAKER = 12

/** 0 for a guest. */
const sessionId = (page: Page) => page.evaluate(() => JSON.parse(localStorage.client_info).clientId)
const send = (page: Page, name: string) => page.getByRole('button', { name }).last().click()

test('who changes the phone logs in anew', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/accountSetting')
  await tap(page, PHONE)
  await expect(page.getByText('您当前手机号为 138****0000')).toBeVisible()
  await send(page, '更换手机号')
  const phone = page.getByPlaceholder('请输入手机号')
  await phone.fill('13900001001')
  await send(page, '下一步')
  await expect(page.getByText('该手机号已注册')).toBeVisible()
  await phone.fill('13911113333')
  await send(page, '下一步')
  await page.getByPlaceholder('请输入短信验证码').fill('000000')
  await expect.poll(async () => (await service.codes())['13911113333']).toBeTruthy()
  await page.getByPlaceholder('请输入短信验证码').fill((await service.codes())['13911113333'])
  await send(page, '完成')
  await expect(page).toHaveURL('/')
  expect(await sessionId(page)).toBe(0)
})

test('WeChat is bound after a look at the account that loses it, and unbound again', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/accountSetting')
  await service.trouble('/api/v2/bind/wxAppBind', { code: 1, msg: '授权已过期' })
  await tap(page, '微信')
  await tap(page, '小麦')
  await expect(page.getByText('授权已过期')).toBeVisible()
  await expect(page).toHaveURL('/accountSetting')

  await service.trouble('/api/v2/bind/wxAppBind', {})
  await tap(page, '微信')
  await tap(page, '小麦')
  await expect(page.getByText('你要绑定的微信，已经注册过 Panquo 账号')).toBeVisible()
  await send(page, '继续绑定')
  await expect(page).toHaveURL('/accountSetting')
  await expect(page.getByText('小麦', { exact: true })).toBeVisible()

  await page.goto('/accountBinding')
  await tap(page, '微信')
  await tap(page, '确定')
  await expect(page.getByText('解绑成功')).toBeVisible()
  await expect(page.getByText('未绑定')).toHaveCount(2)
})

test('nothing reads as unbound before it is known', async ({ page, service }) => {
  await service.logIn(BAKER)
  // All that the session knows right after some logins.
  await page.addInitScript(() => localStorage.setItem('client_info', '{"clientId":12}'))
  await service.trouble('/api/login/islogin', { data: { clientId: BAKER } })
  await service.trouble('/api/bind/getCommunityBind', { code: 1, msg: '休息一下' })
  await page.goto('/accountSetting')
  await expect(page.getByText('刷新')).toBeVisible()
  await expect(page.getByText('未绑定')).toHaveCount(0)
  await service.trouble('/api/bind/getCommunityBind', {})
  await tap(page, '刷新')
  await expect(page.getByText('微信', { exact: true })).toBeVisible()
  await expect(page.getByText('未绑定')).toHaveCount(0)
})

test('a link with the login of somebody else binds nothing', async ({ page, service }) => {
  const requests: string[] = []
  page.on('request', (request) => requests.push(request.url()))
  await service.logIn()
  await page.goto('/account/community/bindTo?type=wx&code=wechat-002')
  await expect(page).toHaveURL('/')
  expect(requests.filter((address) => address.includes('AppBind'))).toEqual([])
})

test('an account is deleted once the service agrees, and only if it is old enough', async ({ page, service }) => {
  await service.logIn(BAKER)
  // All that the session knows right after some logins.
  await page.addInitScript(() => localStorage.setItem('client_info', '{"clientId":12}'))
  await service.trouble('/api/login/islogin', { data: { clientId: BAKER, createTime: '2099-01-01 00:00:00' } })
  await page.goto('/logoff')
  await send(page, '继续注销')
  await expect(page.getByText('新账号注册七天内无法注销，请谅解～')).toBeVisible()

  await service.trouble('/api/login/islogin', { data: { clientId: BAKER, createTime: '2020-01-01 00:00:00' } })
  await page.reload()
  await send(page, '继续注销')
  await service.trouble('/api/login/deleteAccount', { code: 1, msg: '还有未完成的订单' })
  await send(page, '确认注销')
  await expect(page.getByText('还有未完成的订单')).toBeVisible()
  await service.trouble('/api/login/deleteAccount', {})
  await service.trouble('/api/login/islogin', {})
  await send(page, '确认注销')
  await expect(page.getByText('注销成功')).toBeVisible()
  await expect(page).toHaveURL('/')
  expect(await sessionId(page)).toBe(0)
})

test('a blocked member sees nothing but the appeal, files it and logs out', async ({ page, service }) => {
  await service.logIn(24)
  await page.goto('/')
  await expect(page).toHaveURL('/appeal')
  await readNotice(page)
  // The home page's refusals would take the place of what the form says.
  await allAnswers(page)
  await tap(page, '我要申诉')
  await send(page, '我要申诉')
  await expect(page.getByText('请输入手机号')).toBeVisible()
  await page.getByPlaceholder('用户名').fill('被误封的小陈')
  await page.getByPlaceholder('手机号').fill('13900001013')
  await page.getByText('获取手机').click()
  await expect(page.getByText('秒以后')).toBeVisible()
  await page.getByPlaceholder('验证码').fill((await service.codes())['13900001013'])
  await send(page, '我要申诉')
  await expect(page.getByText('申诉已提交！')).toBeVisible()
  await send(page, '查看申诉状态')
  await expect(page.getByText('申诉状态：待审核')).toBeVisible()
  await send(page, '返回首页')
  await expect(page).toHaveURL('/')
  expect(await sessionId(page)).toBe(0)
  // The home page, which was refused all its content so far, begins at its top.
  await expect(page.getByText('食谱分类')).toBeInViewport()
})

test('a guest agrees to the privacy policy and turns recommendations off', async ({ page }) => {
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

test('push messages of the phone are off until they are turned on again', async ({ page, service }) => {
  await service.logIn()
  await service.trouble('/api/v2/client/getPushSwitch', { code: 1, msg: '休息一下' })
  await page.goto('/pushSetting')
  await expect(page.getByText('刷新')).toBeVisible()
  await service.trouble('/api/v2/client/getPushSwitch', {})
  await tap(page, '刷新')
  await tap(page, '系统推送通知')
  await tap(page, '确定')
  await expect(page.getByLabel('有人关注我')).toBeHidden()
  await page.reload()
  await tap(page, '开启')
  await expect(page.getByLabel('有人关注我')).toBeChecked()
})

test('who logs in on the page of somebody else changes the own push switches', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/pushSetting')
  const reward = page.getByLabel('有人打赏我')
  await expect(reward).toBeChecked()
  await endSession(page)
  await reward.click()
  await page.getByLabel('同意').click()
  await tap(page, '使用微信登录')
  await tap(page, '小麦')
  await expect(page).toHaveURL('/pushSetting')
  const saving = page.waitForRequest(/setPushSwitch/)
  await reward.click()
  expect((await saving).postData()).toContain(`pushSetId=${BAKER}`)
})
