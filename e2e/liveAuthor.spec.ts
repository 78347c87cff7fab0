import type { Page } from '@playwright/test'
import { expect, test } from './app'
import { allAnswers, choosePictures, inFront, loseAnswer, openAbove, requests, scrollTo, tap, top } from './page'

const TEACHER = 14
const CLASSROOM = `/live/center/${TEACHER}`
const OTHERS_LESSON = 11_501
const SERIES = 11_508

test.beforeEach(({ service }) => service.logIn(TEACHER))

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last()

async function openForm(page: Page, entry: string) {
  await page.goto('/')
  await openAbove(page, CLASSROOM)
  await button(page, '新建课堂').click()
  await tap(page, entry)
}

/** Writes everything about a lesson but who may enter it. It begins tomorrow. */
async function writeLesson(page: Page, title: string) {
  await button(page, '下一步').click()
  await expect(page.getByText('请上传课程封面')).toBeVisible()
  await choosePictures(page, 2, () => page.getByLabel('添加图片').click())
  await page.getByPlaceholder('课程名字').fill(title)
  await page.getByPlaceholder('描述你要讲述的课程内容吧～').fill('从塔皮开始')
  await button(page, '进阶').click()
  await button(page, '下一步').click()

  await choosePictures(page, 1, () => page.getByLabel('上传老师介绍图片').click())
  await button(page, '开始时间').click()
  await expect(page.getByLabel('日期').getByText('今天')).toBeInViewport()
  await page.getByLabel('日期').hover()
  await page.mouse.wheel(0, 40)
  await expect(page.getByLabel('日期').getByText('今天')).toHaveCSS('opacity', '0.2')
  await page.getByText('确定').click()
  await button(page, '下一步').click()
}

test('a paid lesson is published once, and takes the place of its three steps', async ({ page, service }) => {
  const posts = requests(page, '/course/addCourse')
  await openForm(page, '新建课程')
  await writeLesson(page, '柠檬塔小课')
  await page.getByText('收费课程').click()
  const price = page.getByPlaceholder('最小金额1元')
  await price.fill('0.5')
  await button(page, '完成').click()
  await expect(page.getByText('价格不能低于1元')).toBeVisible()
  await expect(price).toHaveValue('0.5')

  await price.fill('12.5')
  await service.trouble('/api/course/addCourse', { delay: 500 })
  await button(page, '完成').dblclick()
  await page.waitForURL(/\/live\/lesson\/\d+$/)
  await expect(page.getByText('￥12.50')).toBeVisible()
  expect(posts).toHaveLength(1)
  await page.goBack()
  await expect(page).toHaveURL(CLASSROOM)
  // The lesson's own page slides out.
  await expect(page.getByText('柠檬塔小课')).toHaveCount(1)
})

test('a refused lesson with a password stays written, and can be deleted when it is there', async ({
  page,
  service,
}) => {
  await openForm(page, '新建课程')
  await writeLesson(page, '抹茶小班')
  await page.getByText('加密课程').click()
  await button(page, '完成').click()
  await expect(page.getByText('请输入密码')).toBeVisible()
  const password = page.getByPlaceholder('支持英文和数字')
  await password.fill('Match-88')
  await expect(password).toHaveValue('Match88')
  await service.trouble('/api/course/addCourse', { code: 1, msg: '休息一下' })
  await button(page, '完成').click()
  await expect(page.getByText('休息一下')).toBeVisible()
  await page.goBack()
  await page.goBack()
  await expect(page.getByPlaceholder('课程名字')).toHaveValue('抹茶小班')
  await button(page, '下一步').click()
  await button(page, '下一步').click()
  await expect(password).toHaveValue('Match88')

  await service.trouble('/api/course/addCourse', {})
  await button(page, '完成').click()
  await page.waitForURL(/\/live\/lesson\/\d+$/)
  await button(page, '删除课程').click()
  await page.getByText('确定').click()
  await expect(page).toHaveURL(CLASSROOM)
  await expect(page.getByText('抹茶小班')).toHaveCount(0)
})

test('a lesson that is published closes its steps, and has what its teacher has gone back to write', async ({
  page,
  service,
}) => {
  await openForm(page, '新建课程')
  await writeLesson(page, '司康下午茶')
  await service.trouble('/api/course/addCourse', { delay: 3000 })
  await button(page, '完成').click()
  await page.goBack()
  await expect(page).toHaveURL('/live/create/lesson/mode')
  await page.goBack()
  await page.getByPlaceholder('课程名字').fill('司康早午餐')
  await page.waitForURL(/\/live\/lesson\/\d+$/)
  await expect(page.getByText('发布成功')).toBeVisible()
  await expect(top(page, '司康早午餐')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(CLASSROOM)
})

test('who is back in the classroom before a lesson is published sees it come', async ({ page, service }) => {
  await openForm(page, '新建课程')
  await writeLesson(page, '司康下午茶')
  await service.trouble('/api/course/addCourse', { delay: 3000 })
  await button(page, '完成').click()
  for (const address of ['/live/create/lesson/mode', '/live/create/lesson', CLASSROOM]) {
    await page.goBack()
    await expect(page).toHaveURL(address)
  }
  await expect(page.getByText('司康下午茶')).toBeVisible()
})

test('the steps of a published lesson close also below another screen', async ({ page, service }) => {
  await openForm(page, '新建课程')
  await writeLesson(page, '司康下午茶')
  await service.trouble('/api/course/addCourse', { delay: 2000 })
  await button(page, '完成').click()
  await openAbove(page, `/live/lesson/${OTHERS_LESSON}`)
  await expect(page.getByText('发布成功')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(CLASSROOM)
})

test('a lesson begun in a series is published there, whatever its teacher writes in the classroom', async ({
  page,
}) => {
  await page.goto('/')
  await openAbove(page, CLASSROOM)
  await openAbove(page, `/live/series/${SERIES}`)
  await button(page, '新建课程').click()
  await writeLesson(page, '栗子蒙布朗')
  await expect(page).toHaveURL(`/live/create/lesson/permission?seriesContentId=${SERIES}`)
  const title = inFront(page.getByPlaceholder('课程名字'))
  await openAbove(page, '/live/create/lesson')
  await expect(title).toHaveValue('')
  await title.fill('碱水面包')
  await page.goBack()
  const sent = page.waitForRequest('**/course/addCourse*')
  await button(page, '完成').click()
  expect(new URLSearchParams((await sent).postData() ?? '').get('educationCourseId')).toBe(String(SERIES))
  await page.waitForURL(/\/live\/lesson\/\d+$/)
  await page.goBack()
  await expect(page).toHaveURL(`/live/series/${SERIES}`)
  await scrollTo(page, '栗子蒙布朗')
  await openAbove(page, '/live/create/lesson')
  await expect(title).toHaveValue('碱水面包')
})

test('the arrow of the first step deletes the draft only after a question', async ({ page }) => {
  await openForm(page, '新建课程')
  const title = page.getByPlaceholder('课程名字')
  await title.fill('碱水面包')
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByText('取消', { exact: true }).click()
  await expect(title).toHaveValue('碱水面包')
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByText('确定', { exact: true }).click()
  await expect(page).toHaveURL(CLASSROOM)

  await button(page, '新建课堂').click()
  await tap(page, '新建课程')
  await expect(title).toHaveValue('')
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page).toHaveURL(CLASSROOM)
})

const OWN_LESSON = 11_503

test('what a teacher was typing when the phone ended the app is offered, and goes on', async ({ page }) => {
  await page.goto(`/live/lesson/${OWN_LESSON}/edit`)
  await page.getByText('课程描述').click()
  await page.getByLabel('填写描述').fill('带上你的酸种')
  await allAnswers(page)
  await page.reload()
  const save = page.waitForResponse('**/course/mod?*')
  await tap(page, '继续')
  await save
  await page.reload()
  const summary = page.getByLabel('填写描述')
  await page.getByText('课程描述').click()
  await expect(summary).toHaveValue('带上你的酸种')

  // Cleared to be written anew.
  await summary.fill('')
  await allAnswers(page)
  await page.reload()
  await page.getByText('课程描述').click()
  await expect(summary).toHaveValue('带上你的酸种')
})

test('changes made in a row on a slow network all arrive, one save at a time', async ({ page }) => {
  const saves: (string | null)[] = []
  let open = 0
  await page.route('**/api/course/mod?*', async (route) => {
    saves.push(new URLSearchParams(route.request().postData() ?? '').get('title'))
    expect(++open).toBe(1)
    await new Promise((resolve) => setTimeout(resolve, 800))
    open--
    await route.continue()
  })
  await page.goto('/')
  await openAbove(page, `/live/lesson/${OWN_LESSON}`)
  await button(page, '编辑介绍页').click()
  for (const title of ['酸', '酸种', '酸种面包']) {
    await page.getByText('课程名称').click()
    await page.getByLabel('填写名称').fill(title)
    await button(page, '确认').click()
    await expect(page.getByLabel('填写名称')).toBeHidden()
  }
  await page.getByText('修改金额').click()
  await page.getByLabel('填写金额').fill('45')
  await button(page, '确认').click()
  await expect(page.getByLabel('填写金额')).toBeHidden()
  await page.goBack()
  await expect(page).toHaveURL(`/live/lesson/${OWN_LESSON}`)
  await expect(page.getByText('￥45.00')).toBeVisible()
  await expect(page.getByText('酸种面包', { exact: true }).first()).toBeVisible()
  expect(saves.at(-1)).toBe('酸种面包')
})

test('who ends a lesson’s form while its save gets no answer, and presses back, is asked once and may leave', async ({
  page,
}) => {
  await page.route('**/api/course/mod?*', () => {})
  await page.goto('/')
  await openAbove(page, `/live/lesson/${OWN_LESSON}`)
  await button(page, '编辑介绍页').click()
  await page.getByText('课程名称').click()
  await page.getByLabel('填写名称').fill('酸种面包')
  await button(page, '确认').click()
  await expect(page.getByLabel('填写名称')).toBeHidden()
  await button(page, '确认').click()
  await page.goBack()
  await page.getByText('仍要离开').click()
  await expect(page).toHaveURL(`/live/lesson/${OWN_LESSON}`)
})

test('who does not teach a lesson sees its page in place of the form', async ({ page }) => {
  await page.goto(`/live/lesson/${OTHERS_LESSON}/edit`)
  await expect(page).toHaveURL(`/live/lesson/${OTHERS_LESSON}`)
  await expect(button(page, '报名进入')).toBeVisible()
})

test('a new series outlives a step back and a lost answer, its changes the end of the app, and are lost only after a question', async ({
  page,
}) => {
  const posts = requests(page, '/course/addSeries')
  await openForm(page, '系列课程')
  const title = page.getByPlaceholder('专题课程名字')
  await title.fill('塔派')
  await page.goBack()
  await expect(page).toHaveURL(CLASSROOM)
  await openAbove(page, '/live/create/series')
  await expect(title).toHaveValue('塔派')

  await choosePictures(page, 1, () => page.getByLabel('上传专题封面').click())
  await page.getByPlaceholder('描述你要讲述的课程内容吧～').fill('六堂课')
  await loseAnswer(page, 'course/addSeries')
  await button(page, '确定').click()
  await page.waitForURL(/\/live\/series\/\d+$/)
  expect(posts).toHaveLength(1)

  await page.getByLabel('编辑').click()
  await title.fill('塔派一家')
  await allAnswers(page)
  await page.reload()
  await tap(page, '继续')
  await expect(title).toHaveValue('塔派一家')
  await page.goBack()
  await expect(page.getByText('修改还没有保存，确定离开吗？')).toBeVisible()
  const form = new URL(page.url())
  await tap(page, '确定')
  await expect(page).toHaveURL('/')
  await openAbove(page, form.pathname + form.search)
  await expect(title).toHaveValue('塔派')
})

test('a series that comes late has what its teacher has gone back to write, and takes the place of its form', async ({
  page,
}) => {
  await openForm(page, '系列课程')
  await choosePictures(page, 1, () => page.getByLabel('上传专题封面').click())
  const title = inFront(page.getByPlaceholder('专题课程名字'))
  await title.fill('塔派')
  await page.getByPlaceholder('描述你要讲述的课程内容吧～').fill('六堂课')
  let arrive = () => {}
  await page.route('**/course/addSeries?*', (route) => {
    arrive = () => void route.continue()
  })
  const post = page.waitForRequest(/course\/addSeries/)
  await button(page, '确定').click()
  await post
  await page.goBack()
  await openAbove(page, '/live/create/series')
  await title.fill('塔派一家')
  arrive()
  await page.waitForURL(/\/live\/series\/\d+$/)
  await expect(top(page, '塔派一家')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(CLASSROOM)
  await openAbove(page, '/live/create/series')
  await expect(title).toHaveValue('')
})

test('a free series is made, priced and deleted', async ({ page }) => {
  await openForm(page, '系列课程')
  await choosePictures(page, 1, () => page.getByLabel('上传专题封面').click())
  await page.getByPlaceholder('专题课程名字').fill(' 塔派一家 ')
  await page.getByPlaceholder('描述你要讲述的课程内容吧～').fill('六堂课')
  await button(page, '确定').click()
  await page.waitForURL(/\/live\/series\/\d+$/)
  await expect(page.getByText('免费')).toBeVisible()

  await page.getByLabel('编辑').click()
  await page.getByPlaceholder('0-100000的数字').fill('99')
  await button(page, '确定').click()
  await expect(page.getByText('￥99.00')).toBeVisible()

  await page.getByLabel('编辑').click()
  await page.getByPlaceholder('专题课程名字').fill('塔派')
  await button(page, '删除').click()
  await tap(page, '确定')
  await expect(page.getByText('删除成功')).toBeVisible()
  await expect(page).toHaveURL(CLASSROOM)
  await expect(page.getByText('塔派一家')).toHaveCount(0)
  await page.goBack()
  await expect(page).toHaveURL('/')
})
