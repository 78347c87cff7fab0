import type { Page } from '@playwright/test'
import { expect, test } from './app'
import { openAbove, requests } from './page'

const FREE = 11_501
const PASSWORD = 11_502
const PAID = 11_503
const FULL = 11_505
const WITHOUT_STUDENTS = 11_507
const LONG_SERIES = 11_508
const LAST_OF_SERIES = 11_520
const FREE_SERIES = 11_521

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last()
const countStudents = async (page: Page) => {
  const line = page.getByText(/^：?\d+人(报名)?$/).first()
  return Number(/\d+/.exec(await line.innerText()))
}

test('a wrong password stays to be corrected, the right one opens the room in place of the lesson', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/')
  await openAbove(page, `/live/lesson/${PASSWORD}`)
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
  await expect(page).toHaveURL(`/live/room/${PASSWORD}`)
  await expect(field).toBeHidden()
  await page.goBack()
  await expect(page).toHaveURL('/')
})

test('who gives up while the password is checked stays on the page', async ({ page, service }) => {
  await service.logIn()
  await page.goto(`/live/lesson/${PASSWORD}`)
  await button(page, '报名进入').click()
  await page.getByPlaceholder('请输入密码').fill('matcha88')
  await service.trouble('/api/course/apply', { delay: 2000 })
  await button(page, '确认').click()
  await button(page, '取消').click()
  await expect(button(page, '进入课程')).toBeVisible()
  await expect(page).toHaveURL(`/live/lesson/${PASSWORD}`)
})

test('a double tap pays once, and the buyer is in before the service has booked it', async ({ page, service }) => {
  await service.logIn()
  const orders = requests(page, 'AppBuy')
  const payments = requests(page, '/payment/')
  await service.trouble('/payment/', { delay: 8000 })
  await service.trouble('/api/course/wechatAppBuy', { delay: 1000 })
  await page.goto(`/live/lesson/${PAID}`)
  await button(page, /付费进入/).click()
  await button(page, '确认支付').dblclick()
  await page.getByRole('dialog').getByText('支付', { exact: true }).click()
  await expect(page).toHaveURL(`/live/room/${PAID}`)
  await expect(page.getByText('付款正在确认')).toBeVisible()

  await openAbove(page, `/live/lesson/${PAID}`)
  await expect(button(page, '进入课程')).toBeVisible()
  await page.goBack()
  // The room lets its student in as soon as the service knows.
  await expect(page.getByText('大家好，欢迎来到直播间！')).toBeAttached()
  expect([orders.length, payments.length]).toEqual([1, 1])
})

test('who has paid for a series pays for none of its lessons, also when the app starts anew', async ({
  page,
  service,
}) => {
  await service.logIn()
  // The notice gets lost.
  await service.trouble('/payment/', { status: 500 })
  await page.goto(`/live/series/${LONG_SERIES}`)
  await button(page, /付费进入/).click()
  await button(page, '确认支付').click()
  await page.getByRole('dialog').getByText('支付', { exact: true }).click()
  await page.getByText('三月：樱花和果子').click()
  await expect(button(page, '进入课程')).toBeVisible()
  await page.goto(`/live/lesson/${LAST_OF_SERIES}`)
  await expect(button(page, '进入课程')).toBeVisible()
})

test('a lesson that costs nothing any more is entered for free, also by who was about to pay', async ({
  page,
  service,
}) => {
  await service.logIn()
  const orders = requests(page, 'AppBuy')
  await page.goto(`/live/lesson/${PAID}`)
  await button(page, /付费进入/).click()
  await service.price(PAID, 0)
  await button(page, '确认支付').click()
  await expect(page).toHaveURL(`/live/room/${PAID}`)

  await service.price(FULL, 0)
  await page.goto(`/live/lesson/${FULL}`)
  await expect(button(page, '报名进入')).toBeVisible()
  expect(orders).toEqual([])
})

test('a full lesson sells no place', async ({ page, service }) => {
  await service.logIn()
  await page.goto(`/live/lesson/${FULL}`)
  await button(page, /付费进入/).click()
  await expect(page.getByText('不好意思，该课程名额已经满了哦~')).toBeVisible()
  await expect(page.getByText('确认支付')).toBeHidden()
})

test('who has no phone is asked for one after enrolling, and stays, as one student more', async ({ page, service }) => {
  await service.logIn()
  await service.trouble('/api/login/islogin', { data: { clientId: 11, name: '小满', phone: '' } })
  await page.goto(`/live/lesson/${FREE}`)
  const students = await countStudents(page)
  await button(page, '报名进入').click()
  const field = page.getByPlaceholder('输入手机号')
  await field.fill('123')
  await button(page, '现在开启').click()
  await expect(page.getByText('请输入正确的手机号')).toBeVisible()
  await field.fill('13812345678')
  await button(page, '现在开启').click()
  await expect(page.getByText('已开启短信推送')).toBeVisible()
  await expect(button(page, '进入课程')).toBeVisible()
  await expect.poll(() => countStudents(page)).toBe(students + 1)
})

test('a teacher deletes a lesson without students, and no other', async ({ page, service }) => {
  await service.logIn(12)
  await page.goto(`/live/lesson/${FREE}`)
  await button(page, '删除课程').click()
  await expect(page.getByText('已有用户报名，不能删除课程')).toBeVisible()

  await page.goto(`/live/lesson/${WITHOUT_STUDENTS}`)
  await button(page, '删除课程').click()
  await page.getByText('确定', { exact: true }).click()
  await expect(page).toHaveURL('/')
  await page.goto(`/live/lesson/${WITHOUT_STUDENTS}`)
  await expect(page.getByText('课程不存在或已下架')).toBeVisible()
})

test('a link that takes a series for a lesson, or a lesson for a series, leads to the right page', async ({ page }) => {
  await page.goto('/')
  await openAbove(page, `/live/lesson/${LONG_SERIES}`)
  await expect(page).toHaveURL(`/live/series/${LONG_SERIES}`)
  await page.goBack()
  await expect(page).toHaveURL('/')
  await openAbove(page, `/live/series/${PAID}`)
  await expect(page).toHaveURL(`/live/lesson/${PAID}`)
  await expect(button(page, /付费进入/)).toBeVisible()
})

test('a series shows all its lessons; a free one is joined without an order', async ({ page, service }) => {
  await service.logIn()
  const orders = requests(page, 'AppBuy')
  await page.goto(`/live/series/${LONG_SERIES}`)
  await page.mouse.move(200, 500)
  await expect(async () => {
    // On a busy machine the list may miss that it is at its end until it moves again.
    await page.mouse.wheel(0, -400)
    await page.waitForTimeout(300)
    await page.mouse.wheel(0, 2000)
    await expect(page.getByText('十二月：圣诞树根蛋糕')).toBeInViewport({ timeout: 3000 })
  }).toPass()

  await page.goto(`/live/series/${FREE_SERIES}`)
  const students = await countStudents(page)
  await button(page, '报名进入').click()
  await expect(page.getByText('报名进入')).toBeHidden()
  await expect.poll(() => countStudents(page)).toBe(students + 1)
  await page.getByText('第一次烤曲奇', { exact: true }).click()
  await expect(button(page, '进入课程')).toBeVisible()
  expect(orders).toEqual([])
})
