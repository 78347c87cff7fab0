import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import {
  choosePictures,
  expireSession,
  locateOnTopScreen,
  logInByPhone,
  pushScreen,
  tap,
  waitForNetworkIdle,
} from './pageHelpers'

const ROOM_PATH = '/live/room/8503'
const STUDENT_CLIENT_ID = 13
const STUDENT_PHONE = '13900001002'

/** Phone number of the member that `service.logIn()` logs in. */
const MEMBER_PHONE = '13800000000'
const OTHER_PHONE = '13900001001'

/** Lets the session expire on a screen that shows the member's phone number. The login page then opens above it. */
async function expireSessionInSettings(page: Page) {
  await page.goto('/accountSetting')
  await expect(page.getByText(MEMBER_PHONE)).toBeVisible()
  await expireSession(page)
  await tap(page, MEMBER_PHONE)
  await expect(page).toHaveURL(/\/login/)
}

test('opens the home page after a login with another account', async ({ page, service }) => {
  await service.logIn()
  await expireSessionInSettings(page)
  await logInByPhone(page, OTHER_PHONE)
  await expect(page).toHaveURL('/')
  await expect(page.getByText(MEMBER_PHONE)).toHaveCount(0)
  await pushScreen(page, '/accountSetting')
  await expect(page.getByText(OTHER_PHONE)).toBeVisible()
})

test('closes the screens of the member if the user cancels the login after the session has expired', async ({
  page,
  service,
}) => {
  await service.logIn()
  await expireSessionInSettings(page)
  await page.goBack()
  await expect(page).toHaveURL('/')
  await expect(page.getByText(MEMBER_PHONE)).toHaveCount(0)
  await expect(page.getByText('食谱分类')).toBeVisible()
  await waitForNetworkIdle(page)
  await expect(page).toHaveURL('/')
})

test('closes the settings when the account is deleted, even if the user has just returned to them', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/accountSetting')
  await pushScreen(page, '/logoff/confirm')
  const isBack = page.waitForURL('/accountSetting')
  await page.route('**/login/deleteAccount*', async (route) => {
    const response = await route.fetch()
    await isBack
    await route.fulfill({ response })
  })
  await tap(page, '确认注销')
  await page.goBack()
  await expect(page.getByText('注销成功')).toBeVisible()
  await waitForNetworkIdle(page)
  await expect(page).toHaveURL('/')
})

test('opens the home page when a logout succeeds, even if the user has opened another page meanwhile', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/account')
  await page.route('**/login/logout*', async (route) => {
    await locateOnTopScreen(page, '待交作业').waitFor()
    await route.continue()
  })
  await tap(page, '退出登录')
  // This screen reloads when the user's purchases change. If it did so after the logout, the login page would open.
  await pushScreen(page, '/live/client/course')
  await expect(page.getByText('退出成功')).toBeVisible()
  await waitForNetworkIdle(page)
  await expect(page).toHaveURL('/')
})

test('shows "我" to guests if the user cancels the login after the session has expired', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/')
  await expireSession(page)
  await page.getByRole('tab', { name: '我' }).click()
  await expect(page).toHaveURL('/login')
  await page.goBack()
  await expect(page.getByText('登录后，这里有你的食谱和作品')).toBeVisible()
  await waitForNetworkIdle(page)
  await expect(page).not.toHaveURL(/login/)
  await page.getByRole('tab', { name: '首页' }).click()
  await expect(page.getByText('食谱分类')).toBeVisible()
  await waitForNetworkIdle(page)
  await expect(page).toHaveURL('/')
})

const comment = { address: '/comment/1002', open: '发表评论', placeholder: '请输入评论', send: '确定' }
const rating = { address: '/lessonRate?contentId=8501', placeholder: /感谢您的支持/, send: '提交' }
const feedback = { address: '/account/feedback', placeholder: '这里输入反馈内容', isForMembers: true }

for (const [what, { address, placeholder, isForMembers, ...taps }] of Object.entries<{
  address: string
  open?: string
  placeholder: string | RegExp
  /** Text of the button that sends the form. If missing, the Enter key sends it. */
  send?: string
  /** Whether the page closes if the user cancels the login. The text is there again when the page opens. */
  isForMembers?: boolean
}>({ comment, rating, 'message to support': feedback })) {
  test(`keeps the text of a ${what} if the user cancels the login, and after a login`, async ({ page, service }) => {
    const text = page.getByPlaceholder(placeholder)
    const send = async () => {
      if (taps.send) return tap(page, taps.send)
      await text.click()
      await text.press('Enter')
    }
    await service.logIn()
    await page.goto(address)
    if (taps.open) await tap(page, taps.open)
    await text.fill('烤了两盘')
    await expireSession(page)
    await send()
    await expect(page).toHaveURL('/login')
    await page.goBack()
    if (isForMembers) {
      await expect(page).toHaveURL('/')
      await pushScreen(page, address)
    } else {
      await expect(page).toHaveURL(address)
      await expect(text).toHaveValue('烤了两盘')
      await waitForNetworkIdle(page)
      await expect(page).toHaveURL(address)
      await send()
    }
    await logInByPhone(page, MEMBER_PHONE)
    await expect(page).toHaveURL(address)
    await expect(text).toHaveValue('烤了两盘')
  })
}

test('stores drafts on the phone separately for each member', async ({ page, service }) => {
  const text = page.getByPlaceholder(feedback.placeholder)
  const logInAnew = async (phone: string) => {
    await expireSession(page)
    await text.press('Enter')
    await logInByPhone(page, phone)
    await expect(page).toHaveURL('/')
    await pushScreen(page, feedback.address)
  }
  await service.logIn()
  await page.goto(feedback.address)
  await text.fill('希望有烤箱计时器')
  await page.reload()
  await expect(text).toHaveValue('希望有烤箱计时器')
  await logInAnew(OTHER_PHONE)
  await expect(text).toHaveValue('')
  await text.fill('有没有电子书')
  await logInAnew(MEMBER_PHONE)
  await expect(text).toHaveValue('希望有烤箱计时器')
})

test('opens the login page if an upload or the deletion of the account fails because of the session', async ({
  page,
  service,
}) => {
  // Reject only these requests. In an expired session, another request could open the login page before the tap.
  const loginRequired = { code: 10001, msg: '请先登录' }
  await service.overrideResponse('/api/file/uploadImage', loginRequired)
  await service.overrideResponse('/api/login/deleteAccount', loginRequired)
  await service.logIn(12)
  await page.goto(feedback.address)
  await waitForNetworkIdle(page)
  await choosePictures(page, 1, () => page.getByLabel('发送图片').click())
  await logInByPhone(page, OTHER_PHONE)
  await expect(page).toHaveURL(feedback.address)
  await pushScreen(page, '/logoff/confirm')
  await tap(page, '确认注销')
  await logInByPhone(page, OTHER_PHONE)
  await expect(page).toHaveURL('/logoff/confirm')
})

test('returns to the previous screen if a guest cancels the login for a page that requires it', async ({ page }) => {
  await page.goto('/')
  for (const address of ['/collect/11', '/searchCollect', '/answer/invitation/5001', '/master/apply', '/signInWheel']) {
    await pushScreen(page, address)
    await expect(page).toHaveURL(/login/)
    await page.goBack()
    await expect(page).toHaveURL('/')
  }
})

test('opens the live room after the login if the session of a student has expired', async ({ page, service }) => {
  await service.logIn(STUDENT_CLIENT_ID)
  await page.context().clearCookies()
  await page.goto(ROOM_PATH)
  await logInByPhone(page, STUDENT_PHONE)
  await expect(page).toHaveURL(ROOM_PATH)
  await expect(page.getByText('大家好，欢迎来到直播间！')).toBeAttached()
})

test('shows the home feed and the linked page if the session has expired before the start', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.context().clearCookies()
  await page.goto('/recipe/1001')
  await expect(page.getByText('热门问答')).toBeAttached()
  await waitForNetworkIdle(page)
  await expect(page.getByText('抱歉，页面无法访问')).toHaveCount(0)
  await expect(page.getByText('加载失败')).toHaveCount(0)
})

for (const [address, left] of Object.entries({
  '/mall': '可用Mulbo：0',
  '/mall/item?contentId=16001': 'Mulbo不足，去赚Mulbo',
  '/medalLibrary': '(已获得0枚)',
})) {
  test(`says that the session has expired on return to ${address}, instead of "${left}"`, async ({ page, service }) => {
    await service.logIn(12)
    await page.goto(address)
    await waitForNetworkIdle(page)
    await pushScreen(page, '/notice/10130')
    await expireSession(page)
    await page.goBack()
    await expect(page.getByText('登录已过期，请重新登录')).toBeVisible()
    await expect(page).toHaveURL('/login')
    await expect(page.getByText(left)).toHaveCount(0)
    await logInByPhone(page, OTHER_PHONE)
    await expect(page).toHaveURL(address)
  })
}

test('asks the user to log in once after a change of the password', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/accountSetting')
  await tap(page, '修改密码')
  const picture = page.getByLabel('刷新').locator('img').last()
  await page.getByRole('textbox', { name: '请输入手机号' }).fill(MEMBER_PHONE)
  await expect(picture).toBeVisible()
  const address = (await picture.getAttribute('src')) ?? ''
  const code = Object.entries(await service.getVerificationCodes()).find(([name]) => address.includes(name))?.[1] ?? ''
  await page.getByRole('textbox', { name: '请输入验证码' }).fill(code)
  await page.getByRole('button', { name: '下一步' }).last().click()
  await page.getByPlaceholder('请输入6位以上密码').fill('sauerteig')
  await page.getByPlaceholder('请输入短信验证码').fill((await service.getVerificationCodes())[MEMBER_PHONE])
  await page.getByRole('button', { name: '完成' }).last().click()
  await expect(page).toHaveURL('/pqoLogin')
  await page.goBack()
  await expect(page).toHaveURL('/')
  await expect(page.getByText(MEMBER_PHONE)).toHaveCount(0)
  await waitForNetworkIdle(page)
  await expect(page).toHaveURL('/')
})
