import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { dropNextResponse, locateOnTopScreen, pushScreen, tap } from './pageHelpers'

const cupcake = {
  name: 'cupcake.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80"><circle r="60" fill="pink"/></svg>',
  ),
}

async function choosePicture(page: Page, press: () => Promise<void>) {
  const choosing = page.waitForEvent('filechooser')
  await press()
  await (await choosing).setFiles(cupcake)
}

test('keeps rejected changes of the profile in the form, and saves accepted ones', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/account')
  await expect(page.getByText('ID:11')).toBeVisible()
  await tap(page, '个人设置')
  // The second tap must not press anything in the dialog that the first one opens.
  await locateOnTopScreen(page, '烘焙新手小满').dblclick()
  const name = page.getByLabel('设置昵称')
  await name.fill('小麦的厨房')
  await tap(page, '保存')
  await expect(page.getByText('该昵称已被使用，换一个试试吧')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('修改还没有保存，确定离开吗？')).toBeVisible()
  await tap(page, '取消')
  await expect(name).toHaveValue('小麦的厨房')
  await name.fill('小满爱烘焙')
  await tap(page, '保存')
  await expect(name).toBeHidden()

  await service.overrideResponse('/api/account/addAddr', { code: 1, msg: '休息一下' })
  await tap(page, '填写收货地址')
  for (const [field, text] of [
    ['填写你的名字', '小满'],
    ['填写你的11位手机号', '13800000000'],
    ['填写你的详细地址', '厦门市环岛路1号'],
  ]) {
    await page.getByPlaceholder(field).fill(text)
  }
  await tap(page, '保存')
  await expect(page.getByText('休息一下')).toBeVisible()
  await service.overrideResponse('/api/account/addAddr', {})
  await tap(page, '保存')
  await expect(page.getByText('小满 13800000000 厦门市环岛路1号')).toBeVisible()

  const saving = page.waitForResponse('**/account/modMyInfo*')
  await choosePicture(page, () => tap(page, '更换'))
  await saving
  await page.reload()
  // The sample service stores uploaded pictures under a UUID.
  await expect(page.getByLabel('更换图片').locator('img')).toHaveAttribute('src', /cdn\/[\da-f-]{36}/)
  await expect(page.getByText('小满爱烘焙')).toBeVisible()
  await expect(page.getByText('小满 13800000000 厦门市环岛路1号')).toBeVisible()
})

test('sends a message to support only once, and keeps its text until the server accepts it', async ({
  page,
  service,
}) => {
  await service.logIn()
  await service.overrideResponse('/api/feedback/addProposal', { code: 1, msg: '休息一下' })
  await page.goto('/account/feedback')
  const input = page.getByPlaceholder('这里输入反馈内容')
  await input.fill('希望有烤箱计时器')
  await input.press('Enter')
  await expect(page.getByText('休息一下')).toBeVisible()
  await expect(input).toHaveValue('希望有烤箱计时器')

  await service.overrideResponse('/api/feedback/addProposal', { delay: 500 })
  await input.press('Enter')
  await input.press('Enter')
  await expect(input).toHaveValue('')
  await expect(page.getByText('希望有烤箱计时器')).toHaveCount(1)
  await choosePicture(page, () => page.getByLabel('发送图片').click())
  await expect(page.getByLabel('查看大图')).toBeVisible()
})

test('keeps the draft of a message to support, and asks before it repeats one whose response was lost', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/account')
  await tap(page, '意见反馈')
  const input = page.getByPlaceholder('这里输入反馈内容')
  await input.fill('希望有烤箱计时器')
  await page.goBack()
  await expect(input).toHaveCount(0)
  await pushScreen(page, '/account/feedback')
  await expect(input).toHaveValue('希望有烤箱计时器')

  await dropNextResponse(page, 'feedback/addProposal')
  await input.press('Enter')
  await expect(page.getByText('没有收到回复，但可能已经成功了')).toBeVisible()
  await input.press('Enter')
  await tap(page, '去看看')
  await expect(page.getByText('希望有烤箱计时器')).toHaveCount(1)
})

test('shows the terms to guests, and opens the drafts after the login that they require', async ({ page }) => {
  await page.goto('/notice/10001')
  await page.frameLocator('iframe').getByText('《隐私政策》').click()
  await expect(page).toHaveURL('/notice/10116')
  await page.goto('/draft')
  await page.getByLabel('同意').click()
  await tap(page, '使用微信登录')
  await tap(page, '小麦')
  await expect(page).toHaveURL('/draft')
})

test('shows the level of the user after the login that the page requires', async ({ page }) => {
  await page.goto('/level')
  await page.getByLabel('同意').click()
  await tap(page, '使用微信登录')
  await tap(page, '小麦')
  await expect(page.getByText('距离下一个等级')).toBeVisible()
})

test('opens the home page after a logout, and keeps the user logged in if the server rejects it', async ({
  page,
  service,
}) => {
  await service.logIn()
  await service.overrideResponse('/api/login/logout', { code: 1, msg: '休息一下' })
  await page.goto('/account')
  await tap(page, '退出登录')
  await expect(page.getByText('休息一下')).toBeVisible()
  await service.overrideResponse('/api/login/logout', {})
  await tap(page, '退出登录')
  await expect(page).toHaveURL('/')
  await page.getByRole('tab', { name: '我' }).click()
  await expect(page).toHaveURL('/login')
})

test('opens the home page when a guest cancels the login that the settings require', async ({ page }) => {
  await page.goto('/account')
  await expect(page).toHaveURL(/login/)
  await page.goBack()
  await expect(page).toHaveURL('/')
})

test('accepts the invitation code of a friend', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/friend/invitation')
  await page.getByLabel('邀请码').fill('PQ95028')
  await tap(page, '确定')
  await expect(page.getByText('你的设备已被好友“小麦的厨房”邀请')).toBeVisible()
})

test('can invite friends even if only the user id is known, as after some logins', async ({ page, service }) => {
  await service.logIn()
  await page.addInitScript(() => localStorage.setItem('client_info', '{"clientId":11}'))
  await service.overrideResponse('/api/login/islogin', { status: 500 })
  await page.goto('/friend/invitation')
  await tap(page, '邀请')
  await expect(page.getByText('分享至')).toBeVisible()
})
