import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { pushScreen, recordRequestPaths } from './pageHelpers'

const FREE_LESSON_ID = 11_501
const PASSWORD_LESSON_ID = 11_502
const PAID_LESSON_ID = 11_503
const FULL_LESSON_ID = 11_505
const LESSON_WITHOUT_STUDENTS_ID = 11_507
const LONG_SERIES_ID = 11_508
const LAST_LESSON_OF_SERIES_ID = 11_520
const FREE_SERIES_ID = 11_521

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last()
const getStudentCount = async (page: Page) => {
  const line = page.getByText(/^：?\d+人(报名)?$/).first()
  return Number(/\d+/.exec(await line.innerText()))
}

test('keeps a wrong password in its field, and replaces the lesson with the room after the right one', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/')
  await pushScreen(page, `/live/lesson/${PASSWORD_LESSON_ID}`)
  await button(page, '报名进入').click()
  await button(page, '确认').click()
  await expect(page.getByText('请输入密码', { exact: true })).toBeVisible()

  const field = page.getByPlaceholder('请输入密码')
  await field.fill('macha-88')
  await expect(field).toHaveValue('macha88')
  await button(page, '确认').click()
  await expect(page.getByText('密码错误')).toBeVisible()
  await expect(field).toHaveValue('macha88')

  await field.fill('matcha88')
  await button(page, '确认').click()
  await expect(page).toHaveURL(`/live/room/${PASSWORD_LESSON_ID}`)
  await expect(field).toBeHidden()
  await page.goBack()
  await expect(page).toHaveURL('/')
})

test('stays on the lesson page if the user cancels while the password is being checked', async ({ page, service }) => {
  await service.logIn()
  await page.goto(`/live/lesson/${PASSWORD_LESSON_ID}`)
  await button(page, '报名进入').click()
  await page.getByPlaceholder('请输入密码').fill('matcha88')
  await service.overrideResponse('/api/course/apply', { delay: 2000 })
  await button(page, '确认').click()
  await button(page, '取消').click()
  await expect(button(page, '进入课程')).toBeVisible()
  await expect(page).toHaveURL(`/live/lesson/${PASSWORD_LESSON_ID}`)
})

test('charges once on a double tap, and opens the room while the payment is being confirmed', async ({
  page,
  service,
}) => {
  await service.logIn()
  const orders = recordRequestPaths(page, 'AppBuy')
  const payments = recordRequestPaths(page, '/payment/')
  await service.overrideResponse('/payment/', { delay: 8000 })
  await service.overrideResponse('/api/course/wechatAppBuy', { delay: 1000 })
  await page.goto(`/live/lesson/${PAID_LESSON_ID}`)
  await button(page, /付费进入/).click()
  await button(page, '确认支付').dblclick()
  await page.getByRole('dialog').getByText('支付', { exact: true }).click()
  await expect(page).toHaveURL(`/live/room/${PAID_LESSON_ID}`)
  await expect(page.getByText('付款正在确认')).toBeVisible()

  await pushScreen(page, `/live/lesson/${PAID_LESSON_ID}`)
  await expect(button(page, '进入课程')).toBeVisible()
  await page.goBack()
  // The room loads as soon as the server has recorded the payment.
  await expect(page.getByText('大家好，欢迎来到直播间！')).toBeAttached()
  expect([orders.length, payments.length]).toEqual([1, 1])
})

test('unlocks all lessons of a series that was paid, also after a restart of the app', async ({ page, service }) => {
  await service.logIn()
  // The server never receives the payment notification.
  await service.overrideResponse('/payment/', { status: 500 })
  await page.goto(`/live/series/${LONG_SERIES_ID}`)
  await button(page, /付费进入/).click()
  await button(page, '确认支付').click()
  await page.getByRole('dialog').getByText('支付', { exact: true }).click()
  await page.getByText('第三课：花朵和果子').click()
  await expect(button(page, '进入课程')).toBeVisible()
  await page.goto(`/live/lesson/${LAST_LESSON_OF_SERIES_ID}`)
  await expect(button(page, '进入课程')).toBeVisible()
})

test('opens a lesson without a payment if it has become free, even during the purchase', async ({ page, service }) => {
  await service.logIn()
  const orders = recordRequestPaths(page, 'AppBuy')
  await page.goto(`/live/lesson/${PAID_LESSON_ID}`)
  await button(page, /付费进入/).click()
  await service.setCoursePrice(PAID_LESSON_ID, 0)
  await button(page, '确认支付').click()
  await expect(page).toHaveURL(`/live/room/${PAID_LESSON_ID}`)

  await service.setCoursePrice(FULL_LESSON_ID, 0)
  await page.goto(`/live/lesson/${FULL_LESSON_ID}`)
  await expect(button(page, '报名进入')).toBeVisible()
  expect(orders).toEqual([])
})

test('does not sell a lesson that is full', async ({ page, service }) => {
  await service.logIn()
  await page.goto(`/live/lesson/${FULL_LESSON_ID}`)
  await button(page, /付费进入/).click()
  await expect(page.getByText('不好意思，该课程名额已经满了哦~')).toBeVisible()
  await expect(page.getByText('确认支付')).toBeHidden()
})

test('asks for a missing phone number after the enrollment, and updates the number of students', async ({
  page,
  service,
}) => {
  await service.logIn()
  await service.overrideResponse('/api/login/islogin', { data: { clientId: 11, name: '小满', phone: '' } })
  await page.goto(`/live/lesson/${FREE_LESSON_ID}`)
  const students = await getStudentCount(page)
  await button(page, '报名进入').click()
  const field = page.getByPlaceholder('输入手机号')
  await field.fill('123')
  await button(page, '现在开启').click()
  await expect(page.getByText('请输入正确的手机号')).toBeVisible()
  await field.fill('138 1234-5678')
  await button(page, '现在开启').click()
  await expect(page.getByText('已开启短信推送')).toBeVisible()
  await expect(button(page, '进入课程')).toBeVisible()
  await expect.poll(() => getStudentCount(page)).toBe(students + 1)
})

test('lets a teacher delete a lesson only if it has no students', async ({ page, service }) => {
  await service.logIn(12)
  await page.goto(`/live/lesson/${FREE_LESSON_ID}`)
  await button(page, '删除课程').click()
  await expect(page.getByText('已有用户报名，不能删除课程')).toBeVisible()

  await page.goto(`/live/lesson/${LESSON_WITHOUT_STUDENTS_ID}`)
  await button(page, '删除课程').click()
  await page.getByText('确定', { exact: true }).click()
  await expect(page).toHaveURL('/')
  await page.goto(`/live/lesson/${LESSON_WITHOUT_STUDENTS_ID}`)
  await expect(page.getByText('课程不存在或已下架')).toBeVisible()
})

test('redirects a lesson link to the series page, and a series link to the lesson page, if needed', async ({
  page,
}) => {
  await page.goto('/')
  await pushScreen(page, `/live/lesson/${LONG_SERIES_ID}`)
  await expect(page).toHaveURL(`/live/series/${LONG_SERIES_ID}`)
  await page.goBack()
  await expect(page).toHaveURL('/')
  await pushScreen(page, `/live/series/${PAID_LESSON_ID}`)
  await expect(page).toHaveURL(`/live/lesson/${PAID_LESSON_ID}`)
  await expect(button(page, /付费进入/)).toBeVisible()
})

test('lists all lessons of a series, and enrolls the user in a free series without an order', async ({
  page,
  service,
}) => {
  await service.logIn()
  const orders = recordRequestPaths(page, 'AppBuy')
  await page.goto(`/live/series/${LONG_SERIES_ID}`)
  await page.mouse.move(200, 500)
  await expect(async () => {
    // On a busy machine, the list may not notice that its end is reached until it scrolls again.
    await page.mouse.wheel(0, -400)
    await page.waitForTimeout(300)
    await page.mouse.wheel(0, 2000)
    await expect(page.getByText('第十二课：巧克力卷')).toBeInViewport({ timeout: 3000 })
  }).toPass()

  await page.goto(`/live/series/${FREE_SERIES_ID}`)
  const students = await getStudentCount(page)
  await button(page, '报名进入').click()
  await expect(page.getByText('报名进入')).toBeHidden()
  await expect.poll(() => getStudentCount(page)).toBe(students + 1)
  await page.getByText('第一次烤曲奇', { exact: true }).click()
  await expect(button(page, '进入课程')).toBeVisible()
  expect(orders).toEqual([])
})
