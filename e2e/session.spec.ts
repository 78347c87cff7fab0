import type { Page } from '@playwright/test'
import { expect, test } from './app'
import { allAnswers, choosePictures, endSession, inFront, logInByPhone, openAbove, tap, top } from './page'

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

test('who steps back to the settings while the account is being deleted does not stay there', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/accountSetting')
  await openAbove(page, '/logoff/confirm')
  const isBack = page.waitForURL('/accountSetting')
  await page.route('**/login/deleteAccount*', async (route) => {
    const response = await route.fetch()
    await isBack
    await route.fulfill({ response })
  })
  await tap(page, '确认注销')
  await page.goBack()
  await expect(page.getByText('注销成功')).toBeVisible()
  await allAnswers(page)
  await expect(page).toHaveURL('/')
})

for (const [address, content, end] of [
  ['/accountSetting', PHONE, '/'],
  // It follows what is bought.
  ['/live/client/course', '待交作业', '/'],
  ['/recipe/1001', '食材用料', '/recipe/1001'],
]) {
  test(`who has gone on to ${address} when a logout succeeds is on ${end}, with no screen of the member below`, async ({
    page,
    service,
  }) => {
    await service.logIn()
    await page.goto('/account')
    await page.route('**/login/logout*', async (route) => {
      await top(page, content).waitFor()
      await route.continue()
    })
    await tap(page, '退出登录')
    await openAbove(page, address)
    await expect(page.getByText('退出成功')).toBeVisible()
    await allAnswers(page)
    await expect(page).toHaveURL(end)
    if (end !== '/') await page.goBack()
    await expect(page).toHaveURL('/')
  })
}

test('who keeps a half-written dish when a logout succeeds leaves it for a screen that is for guests', async ({
  page,
  service,
}) => {
  // The form closes with the file dialog, which stays open here.
  page.on('filechooser', () => {})
  await service.logIn()
  await page.goto('/account')
  const text = page.getByPlaceholder('说点关于美食的点滴…')
  await page.route('**/login/logout*', async (route) => {
    await expect(text).toHaveValue('烤了两盘')
    await route.continue()
  })
  await tap(page, '退出登录')
  await openAbove(page, '/dish/edit')
  await text.fill('烤了两盘')
  await tap(page, '取消')
  await expect(text).toHaveValue('烤了两盘')
  await page.goBack()
  await tap(page, '确定')
  await expect(page).toHaveURL('/')
})

test('who taps "我" after the session has ended, and does not log in, goes on as a guest', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/')
  await endSession(page)
  await page.getByRole('tab', { name: '我' }).click()
  await expect(page).toHaveURL('/login')
  await page.goBack()
  await expect(page.getByText('登录后，这里有你的食谱和作品')).toBeVisible()
  await allAnswers(page)
  await expect(page).not.toHaveURL(/login/)
  await page.getByRole('tab', { name: '首页' }).click()
  await expect(page.getByText('食谱分类')).toBeVisible()
  await allAnswers(page)
  await expect(page).toHaveURL('/')
})

const comment = { address: '/comment/1002', open: '发表评论', placeholder: '请输入评论', send: '确定' }
const rating = { address: '/lessonRate?contentId=8501', placeholder: /感谢您的支持/, send: '提交' }
const feedback = { address: '/account/feedback', placeholder: '这里输入反馈内容' }

for (const [what, { address, placeholder, ...taps }] of Object.entries<{
  address: string
  open?: string
  placeholder: string | RegExp
  /** Without it the keyboard sends. */
  send?: string
}>({ comment, rating, 'message to support': feedback })) {
  test(`a ${what} stays where it was written, without a login and after one`, async ({ page, service }) => {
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
    await endSession(page)
    await send()
    await expect(page).toHaveURL('/login')
    await page.goBack()
    await expect(page).toHaveURL(address)
    await expect(text).toHaveValue('烤了两盘')
    await allAnswers(page)
    await expect(page).toHaveURL(address)

    await send()
    await logInByPhone(page, PHONE)
    await expect(page).toHaveURL(address)
    await expect(text).toHaveValue('烤了两盘')
  })
}

test('what a member has written waits on the phone, and for that member alone', async ({ page, service }) => {
  const text = page.getByPlaceholder(feedback.placeholder)
  const logInAnew = async (phone: string) => {
    await endSession(page)
    await text.press('Enter')
    await logInByPhone(page, phone)
  }
  await service.logIn()
  await page.goto(feedback.address)
  await text.fill('希望有烤箱计时器')
  await page.reload()
  await expect(text).toHaveValue('希望有烤箱计时器')
  await logInAnew(OTHER_PHONE)
  await expect(text).toHaveValue('')
  await text.fill('有没有电子书')
  await logInAnew(PHONE)
  await expect(text).toHaveValue('希望有烤箱计时器')
})

const typed = { search: '/search/detail/抹茶红豆', question: '/question/description/戚风为什么回缩' }

for (const [what, path] of Object.entries(typed)) {
  test(`a ${what} is there for who steps back from the login, and gone for the next member`, async ({
    page,
    service,
  }) => {
    const address = encodeURI(path)
    const latest = async () => {
      await openAbove(page, '/search')
      await expect(top(page, '热门搜索')).toBeVisible()
      return inFront(page.getByText('最近搜索')).count()
    }
    await service.logIn()
    await page.goto(address)
    await endSession(page)
    await openAbove(page, '/accountSetting')
    await expect(page).toHaveURL('/login')
    await page.goBack()
    await expect(page).toHaveURL(address)
    expect(await latest()).toBe(0)
    await page.goBack()
    await openAbove(page, '/accountSetting')
    await logInByPhone(page, OTHER_PHONE)
    await expect(page).toHaveURL('/accountSetting')
    await page.goBack()
    await expect(page).toHaveURL('/')
    expect(await latest()).toBe(0)
  })
}

test('a refused picture and a refused deletion of the account lead to the login', async ({ page, service }) => {
  await service.logIn(12)
  await page.goto(feedback.address)
  await endSession(page)
  await choosePictures(page, 1, () => page.getByLabel('发送图片').click())
  await logInByPhone(page, OTHER_PHONE)
  await expect(page).toHaveURL(feedback.address)
  await openAbove(page, '/logoff/confirm')
  await endSession(page)
  await tap(page, '确认注销')
  await logInByPhone(page, OTHER_PHONE)
  await expect(page).toHaveURL('/logoff/confirm')
})

test('a guest who does not log in for a page of members is back where the way began', async ({ page }) => {
  await page.goto('/')
  for (const address of ['/collect/11', '/searchCollect', '/answer/invitation/5001', '/master/apply', '/signInWheel']) {
    await openAbove(page, address)
    await expect(page).toHaveURL(/login/)
    await page.goBack()
    await expect(page).toHaveURL('/')
  }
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

for (const [address, left] of Object.entries({
  '/mall': '可用Mulbo：0',
  '/mall/item?contentId=16001': 'Mulbo不足，去赚Mulbo',
  '/medalLibrary': '(已获得0枚)',
})) {
  test(`who comes back to ${address} after the session has ended reads that, not "${left}"`, async ({
    page,
    service,
  }) => {
    await service.logIn()
    await page.goto(address)
    await allAnswers(page)
    await openAbove(page, '/notice/10130')
    await endSession(page)
    await page.goBack()
    await expect(page.getByText('登录已过期，请重新登录')).toBeVisible()
    await expect(page).toHaveURL('/login')
    await expect(page.getByText(left)).toHaveCount(0)
    await logInByPhone(page, PHONE)
    await expect(page).toHaveURL(address)
  })
}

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
