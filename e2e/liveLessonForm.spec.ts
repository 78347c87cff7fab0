/*
 * Drives the forms that create and edit live lessons and series through a browser, logged in as
 * one teacher. Tests that publish a lesson run `fillInLesson`, which stops before the last step,
 * so that each test can first prepare the answer of the server and then press 完成 itself. Delayed,
 * rejected or held requests open the window in which a test taps twice, goes back or changes the
 * text. The address after going back shows which form screens are still in the history, and
 * reopening a form shows which draft was kept.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import {
  choosePictures,
  limitToTopScreen,
  locateOnTopScreen,
  pushScreen,
  recordRequestPaths,
  scrollTo,
  tap,
  waitForNetworkIdle,
} from './pageHelpers'

const TEACHER_CLIENT_ID = 14
const CLASSROOM_PATH = `/live/center/${TEACHER_CLIENT_ID}`
const OTHER_TEACHERS_LESSON_ID = 11_501
const SERIES_ID = 11_508

test.beforeEach(({ service }) => service.logIn(TEACHER_CLIENT_ID))

/**
 * Playwright throws when a click matches several elements, so this takes the last match in
 * document order. `exact` is needed because names otherwise match as substrings.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last()

/**
 * Visits the home page before the classroom, which leaves both in the history: going back from the
 * form leads to the classroom, and once more to `/`. `entry` is the menu item that selects a
 * lesson or a series.
 */
async function openForm(page: Page, entry: string) {
  await page.goto('/')
  await pushScreen(page, CLASSROOM_PATH)
  await button(page, '新建课堂').click()
  await tap(page, entry)
}

/**
 * Fills in all steps of the form for a new lesson, except for the last one, which sets who can enter the lesson. The
 * lesson starts tomorrow.
 */
async function fillInLesson(page: Page, title: string) {
  // The form is still empty here, so the first tap must only bring up the request for a cover
  // picture. The later 下一步 moves on.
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
  // Wheel events go to whatever is under the mouse, so the pointer has to rest on the date column
  // before scrolling.
  await page.getByLabel('日期').hover()
  await page.mouse.wheel(0, 40)
  // Today's row fades once it is no longer the selected one. Confirming before that could still
  // pick today.
  await expect(page.getByLabel('日期').getByText('今天')).toHaveCSS('opacity', '0.2')
  await page.getByText('确定').click()
  await button(page, '下一步').click()
}

test('publishes a paid lesson once on a double tap, and closes the three steps of its form', async ({
  page,
  service,
}) => {
  // Recording has to start before the form is submitted. The array keeps filling while the test
  // runs, and is only counted at the end.
  const posts = recordRequestPaths(page, '/course/addCourse')
  await openForm(page, '新建课程')
  await fillInLesson(page, '柠檬塔小课')
  await page.getByText('收费课程').click()
  const price = page.getByPlaceholder('最小金额1元')
  // Half a yuan is below the minimum of 1, so the form must refuse it and leave the text in the
  // field for correction.
  await price.fill('0.5')
  await button(page, '完成').click()
  await expect(page.getByText('价格不能低于1元')).toBeVisible()
  await expect(price).toHaveValue('0.5')

  await price.fill('12.5')
  // The delay keeps the first request pending while the second tap of the double click arrives.
  // With an instant answer, the form could be gone before that tap.
  await service.overrideResponse('/api/course/addCourse', { delay: 500 })
  await button(page, '完成').dblclick()
  await page.waitForURL(/\/live\/lesson\/\d+$/)
  await expect(page.getByText('￥12.50')).toBeVisible()
  expect(posts).toHaveLength(1)
  // A single step back has to reach the classroom, which proves that none of the three form steps
  // is left in the history.
  await page.goBack()
  await expect(page).toHaveURL(CLASSROOM_PATH)
  // Wait until the page of the lesson, which contains the same title, has slid out.
  await expect(page.getByText('柠檬塔小课')).toHaveCount(1)
})

test('keeps the form of a lesson that the server rejects, and can delete the lesson once published', async ({
  page,
  service,
}) => {
  await openForm(page, '新建课程')
  await fillInLesson(page, '抹茶小班')
  await page.getByText('加密课程').click()
  await button(page, '完成').click()
  await expect(page.getByText('请输入密码')).toBeVisible()
  const password = page.getByPlaceholder('支持英文和数字')
  // The field drops characters other than letters and digits: `Match-88` becomes `Match88`.
  await password.fill('Match-88')
  await expect(password).toHaveValue('Match88')
  // A nonzero `code` makes the app show `msg`. The form must stay open with its contents, as the
  // following steps back and forth check.
  await service.overrideResponse('/api/course/addCourse', { code: 1, msg: '休息一下' })
  await button(page, '完成').click()
  await expect(page.getByText('休息一下')).toBeVisible()
  await page.goBack()
  await page.goBack()
  await expect(page.getByPlaceholder('课程名字')).toHaveValue('抹茶小班')
  await button(page, '下一步').click()
  await button(page, '下一步').click()
  await expect(password).toHaveValue('Match88')

  // Replaces the rejecting override from above, so that the same form can now be published without
  // filling it in again.
  await service.overrideResponse('/api/course/addCourse', {})
  await button(page, '完成').click()
  await page.waitForURL(/\/live\/lesson\/\d+$/)
  await button(page, '删除课程').click()
  await page.getByText('确定').click()
  await expect(page).toHaveURL(CLASSROOM_PATH)
  await expect(page.getByText('抹茶小班')).toHaveCount(0)
})

test('keeps what the teacher changes while a lesson is being published, and closes its form', async ({
  page,
  service,
}) => {
  await openForm(page, '新建课程')
  await fillInLesson(page, '司康下午茶')
  // Three seconds leave enough time to go back two steps and change the title before the answer
  // arrives.
  await service.overrideResponse('/api/course/addCourse', { delay: 3000 })
  await button(page, '完成').click()
  await page.goBack()
  await expect(page).toHaveURL('/live/create/lesson/mode')
  await page.goBack()
  await page.getByPlaceholder('课程名字').fill('司康早午餐')
  await page.waitForURL(/\/live\/lesson\/\d+$/)
  await expect(page.getByText('发布成功')).toBeVisible()
  // The lesson carries the title that was sent, not the one typed while the request was pending.
  // The newer title survives as the draft for the next form.
  await expect(locateOnTopScreen(page, '司康下午茶')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(CLASSROOM_PATH)
  await pushScreen(page, '/live/create/lesson')
  await expect(page.getByPlaceholder('课程名字')).toHaveValue('司康早午餐')
})

test('adds a new lesson to the classroom even if the teacher returns there before it is published', async ({
  page,
  service,
}) => {
  await openForm(page, '新建课程')
  await fillInLesson(page, '司康下午茶')
  await service.overrideResponse('/api/course/addCourse', { delay: 3000 })
  await button(page, '完成').click()
  // The steps of the form in reverse order. Checking the address after each step ensures that the
  // next one doesn't start before the navigation is done.
  for (const address of ['/live/create/lesson/mode', '/live/create/lesson', CLASSROOM_PATH]) {
    await page.goBack()
    await expect(page).toHaveURL(address)
  }
  await expect(page.getByText('司康下午茶')).toBeVisible()
})

test('closes the form of a published lesson even if another screen is open above it', async ({ page, service }) => {
  await openForm(page, '新建课程')
  await fillInLesson(page, '司康下午茶')
  await service.overrideResponse('/api/course/addCourse', { delay: 2000 })
  await button(page, '完成').click()
  // Puts an unrelated lesson on top while the request is pending, so the form has to be removed
  // from beneath the visible screen. One step back then skips all of its steps.
  await pushScreen(page, `/live/lesson/${OTHER_TEACHERS_LESSON_ID}`)
  await expect(page.getByText('发布成功')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(CLASSROOM_PATH)
})

test('publishes a lesson in the series from which its form was opened, and keeps other drafts separate', async ({
  page,
}) => {
  await page.goto('/')
  await pushScreen(page, CLASSROOM_PATH)
  await pushScreen(page, `/live/series/${SERIES_ID}`)
  await button(page, '新建课程').click()
  await fillInLesson(page, '栗子蒙布朗')
  await expect(page).toHaveURL(`/live/create/lesson/permission?seriesContentId=${SERIES_ID}`)
  // Locators are evaluated on each use, so this one follows whichever form is on top. Two forms
  // are open at once below, and both have this field.
  const title = limitToTopScreen(page.getByPlaceholder('课程名字'))
  // Without `seriesContentId` in the address, the form uses a draft of its own, and thus starts
  // empty.
  await pushScreen(page, '/live/create/lesson')
  await expect(title).toHaveValue('')
  await title.fill('碱水面包')
  await page.goBack()
  // Start waiting before the click, and await only afterwards. Otherwise, the request could be
  // sent before anything listens for it.
  const sent = page.waitForRequest('**/course/addCourse*')
  await button(page, '完成').click()
  // The body is URL-encoded, so the ID arrives as the string `11508`. A request without a body
  // yields `null` here, and fails the comparison.
  expect(new URLSearchParams((await sent).postData() ?? '').get('educationCourseId')).toBe(String(SERIES_ID))
  await page.waitForURL(/\/live\/lesson\/\d+$/)
  await page.goBack()
  await expect(page).toHaveURL(`/live/series/${SERIES_ID}`)
  await scrollTo(page, '栗子蒙布朗')
  await pushScreen(page, '/live/create/lesson')
  await expect(title).toHaveValue('碱水面包')
})

test('asks before the back button of the first step deletes the draft', async ({ page }) => {
  await openForm(page, '新建课程')
  const title = page.getByPlaceholder('课程名字')
  await title.fill('碱水面包')
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByText('取消', { exact: true }).click()
  await expect(title).toHaveValue('碱水面包')
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByText('确定', { exact: true }).click()
  await expect(page).toHaveURL(CLASSROOM_PATH)

  await button(page, '新建课堂').click()
  await tap(page, '新建课程')
  await expect(title).toHaveValue('')
  // The draft is empty now, so the back button leaves at once, without the question that had to be
  // answered above.
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page).toHaveURL(CLASSROOM_PATH)
})

const OWN_LESSON_ID = 11_503

test('keeps the text that a teacher was typing when the app was killed', async ({ page }) => {
  await page.goto(`/live/lesson/${OWN_LESSON_ID}/edit`)
  await page.getByText('课程描述').click()
  // The text is never confirmed. After the reload, it can only come from what was stored during
  // typing.
  await page.getByLabel('填写描述').fill('带上你的酸种')
  await waitForNetworkIdle(page)
  await page.reload()
  await page.getByText('课程描述').click()
  await expect(page.getByLabel('填写描述')).toHaveValue('带上你的酸种')
})

test('saves quick changes one after the other on a slow network', async ({ page }) => {
  const saves: (string | null)[] = []
  let open = 0
  await page.route('**/api/course/mod?*', async (route) => {
    saves.push(new URLSearchParams(route.request().postData() ?? '').get('title'))
    // Counts the requests that are being held back. A save that starts during the 800 ms of
    // another one raises the count to 2 and fails the check.
    expect(++open).toBe(1)
    await new Promise((resolve) => setTimeout(resolve, 800))
    open--
    await route.continue()
  })
  await page.goto('/')
  await pushScreen(page, `/live/lesson/${OWN_LESSON_ID}`)
  await button(page, '编辑介绍页').click()
  for (const title of ['酸', '酸种', '酸种面包']) {
    await page.getByText('课程名称').click()
    await page.getByLabel('填写名称').fill(title)
    await button(page, '确认').click()
    // The next round opens the same dialog again, so the previous one has to be gone first.
    await expect(page.getByLabel('填写名称')).toBeHidden()
  }
  await page.getByText('修改金额').click()
  await page.getByLabel('填写金额').fill('45')
  await button(page, '确认').click()
  await expect(page.getByLabel('填写金额')).toBeHidden()
  await page.goBack()
  await expect(page).toHaveURL(`/live/lesson/${OWN_LESSON_ID}`)
  await expect(page.getByText('￥45.00')).toBeVisible()
  await expect(page.getByText('酸种面包', { exact: true }).first()).toBeVisible()
  // Only the final title matters. The test leaves open how many of the intermediate titles are
  // sent.
  expect(saves.at(-1)).toBe('酸种面包')
})

test('asks once before the teacher leaves a form whose changes are still being saved', async ({ page }) => {
  // The handler neither continues nor answers the request, so the save stays pending for the rest
  // of the test.
  await page.route('**/api/course/mod?*', () => {})
  await page.goto('/')
  await pushScreen(page, `/live/lesson/${OWN_LESSON_ID}`)
  await button(page, '编辑介绍页').click()
  await page.getByText('课程名称').click()
  await page.getByLabel('填写名称').fill('酸种面包')
  await button(page, '确认').click()
  await expect(page.getByLabel('填写名称')).toBeHidden()
  // The dialog is hidden by now, so this tap reaches the 确认 button of the form itself. Together
  // with the step back, it gives two reasons to ask, but a second open question would make the
  // click on 仍要离开 ambiguous and fail.
  await button(page, '确认').click()
  await page.goBack()
  await page.getByText('仍要离开').click()
  await expect(page).toHaveURL(`/live/lesson/${OWN_LESSON_ID}`)
})

test('shows the page of a lesson instead of its form to users who do not teach it', async ({ page }) => {
  await page.goto(`/live/lesson/${OTHER_TEACHERS_LESSON_ID}/edit`)
  await expect(page).toHaveURL(`/live/lesson/${OTHER_TEACHERS_LESSON_ID}`)
  await expect(button(page, '报名进入')).toBeVisible()
})

test('keeps the draft of a series, and offers to restore changes', async ({ page }) => {
  await openForm(page, '系列课程')
  const title = page.getByPlaceholder('专题课程名字')
  await title.fill('塔派')
  await page.goBack()
  await expect(page).toHaveURL(CLASSROOM_PATH)
  await pushScreen(page, '/live/create/series')
  await expect(title).toHaveValue('塔派')

  await choosePictures(page, 1, () => page.getByLabel('上传专题封面').click())
  await page.getByPlaceholder('描述你要讲述的课程内容吧～').fill('六堂课')
  await button(page, '确定').click()
  await page.waitForURL(/\/live\/series\/\d+$/)

  await page.getByLabel('编辑').click()
  await title.fill('塔派一家')
  await waitForNetworkIdle(page)
  await page.reload()
  await tap(page, '继续')
  await expect(title).toHaveValue('塔派一家')
  // The ID of the new series is only known at run time, so the address is kept for opening the
  // same form again.
  const form = new URL(page.url())
  await page.goBack()
  await expect(page).toHaveURL('/')
  await pushScreen(page, form.pathname + form.search)
  // Discarding the stored changes brings back the title that the series was created with.
  await tap(page, '放弃')
  await expect(title).toHaveValue('塔派')
})

test('keeps what the teacher changes while a series is being created, and closes its form', async ({ page }) => {
  await openForm(page, '系列课程')
  await choosePictures(page, 1, () => page.getByLabel('上传专题封面').click())
  const title = limitToTopScreen(page.getByPlaceholder('专题课程名字'))
  await title.fill('塔派')
  await page.getByPlaceholder('描述你要讲述的课程内容吧～').fill('六堂课')
  // Does nothing until the route handler has caught the request, and from then on releases it. The
  // test thus decides when the server gets the request, instead of relying on a fixed delay.
  let arrive = () => {}
  await page.route('**/course/addSeries?*', (route) => {
    arrive = () => void route.continue()
  })
  const post = page.waitForRequest(/course\/addSeries/)
  await button(page, '确定').click()
  await post
  await page.goBack()
  await pushScreen(page, '/live/create/series')
  await title.fill('塔派一家')
  arrive()
  await page.waitForURL(/\/live\/series\/\d+$/)
  await expect(locateOnTopScreen(page, '塔派')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(CLASSROOM_PATH)
  await pushScreen(page, '/live/create/series')
  await expect(title).toHaveValue('塔派一家')
})

test('creates a free series, sets a price and deletes it', async ({ page }) => {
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
  // This title is never saved. The classroom is therefore searched for the saved one, 塔派一家, after
  // the deletion.
  await page.getByPlaceholder('专题课程名字').fill('塔派')
  await button(page, '删除').click()
  await tap(page, '确定')
  await expect(page.getByText('删除成功')).toBeVisible()
  await expect(page).toHaveURL(CLASSROOM_PATH)
  await expect(page.getByText('塔派一家')).toHaveCount(0)
  // The home page comes right below the classroom, so no screen of the deleted series is left in
  // between.
  await page.goBack()
  await expect(page).toHaveURL('/')
})
