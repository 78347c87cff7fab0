import { expect, test } from './fixtures'
import { choosePictures, locateOnTopScreen, pushScreen } from './pageHelpers'

test.beforeEach(({ service }) => service.logIn())

test('submits homework once on a double tap, and asks for a rating of the course after the first one', async ({
  page,
  service,
}) => {
  const posts: string[] = []
  page.on('request', (request) => {
    if (request.url().includes('/dish/addCourseContent')) posts.push(request.url())
  })
  page.on('filechooser', () => {})
  await page.goto('/dishRank?contentId=8512&title=曲奇')
  await page.getByText('上传我的作品').click()
  await page.getByPlaceholder('说点关于美食的点滴').fill('跟着老师做的')
  await choosePictures(page, 1, () => page.getByLabel('添加图片').click())
  await expect(page.getByLabel('删除图片')).toBeVisible()
  await service.overrideResponse('/api/education/isFirstScore', { delay: 500 })
  await page.getByRole('button', { name: '发布' }).dblclick()

  await expect(page.getByText('“满意”')).toBeVisible()
  await page.getByLabel('5星').click()
  await expect(page.getByText('“无可挑剔”')).toBeVisible()
  await service.overrideResponse('/api/education/setCourseScore', { code: 1, msg: '评价太快了' })
  await page.getByText('提交').click()
  await expect(page.getByText('评价太快了')).toBeVisible()
  await service.overrideResponse('/api/education/setCourseScore', {})
  await page.getByText('提交').click()
  await expect(page).toHaveURL(/dishRank/)
  await expect(page.getByRole('tab', { name: '最新', selected: true })).toBeVisible()
  await expect(page.getByText('烘焙新手小满')).toBeVisible()
  expect(posts).toHaveLength(1)
})

test('shows the popup about the first comment of a teacher only once', async ({ page, service }) => {
  const address = '/universityDish/8109'
  // The author of this homework depends on the sample data, so take their id from the response.
  const answer = page.waitForResponse(/dish\/get\?/)
  await page.goto(address)
  const { dish } = (await (await answer).json()).data
  // Unload the app before the login. Otherwise a late response could replace the login by the guest session.
  await page.goto('about:blank')
  await service.logIn(dish.clientId)
  await page.goto(address)
  await page.getByText('导师点评了你的作业').waitFor()
  await page.getByLabel('关闭').click()
  await page.reload()
  await expect(page.getByText('导师点评：')).toBeVisible()
  await expect(page.getByText('导师点评了你的作业')).toHaveCount(0)
})

test('keeps the draft of a teacher’s comment, and shows the comment below the homework once it is sent', async ({
  page,
  service,
}) => {
  const TEACHER = 13
  await service.logIn(TEACHER)
  await page.goto('/universityDish/8149')
  const field = page.getByPlaceholder('导师评语…')
  await field.fill('烤得真好')
  // The app unmounts the content of a screen that has three others above it.
  for (const address of ['/lesson?contentId=8507', '/universityTeacher/13', '/universityFaqList?contentId=8507']) {
    await pushScreen(page, address)
  }
  await expect(field).toHaveCount(0)
  await page.evaluate(() => history.go(-3))
  await expect(field).toHaveValue('烤得真好')
  await service.overrideResponse('/api/comment/writeComment', { code: 1, msg: '评论太快了' })
  await page.getByText('发送').click()
  await expect(page.getByText('评论太快了')).toBeVisible()
  await service.overrideResponse('/api/comment/writeComment', {})
  await page.getByText('发送').click()
  await expect(field).toHaveValue('')
  await expect(page.getByText('导师点评：')).toBeVisible()
  await expect(page.getByText('烤得真好')).toBeVisible()
})

test('marks a homework as commented in the list from which the teacher has opened it', async ({ page, service }) => {
  const TEACHER = 14
  await service.logIn(TEACHER)
  await page.goto(`/universityTeacher/${TEACHER}`)
  await page.getByRole('tab', { name: '学员作业' }).click()
  const card = page.getByText('上色有点深，请老师看看是不是火大了。').first().locator('..')
  await expect(card).not.toContainText('已点评')
  await card.click()
  await page.getByPlaceholder('导师评语…').fill('上火降 15 度')
  await page.getByText('发送').click()
  await expect(page.getByText('导师点评：')).toBeVisible()
  await page.goBack()
  await expect(card).toContainText('已点评')
})

test('scrolls to the cards when a tab of the teacher’s page is tapped, and stops loading at their end', async ({
  page,
}) => {
  await page.goto('/universityTeacher/22')
  const name = locateOnTopScreen(page, '老周做面包')
  await expect(name).toBeInViewport()
  await page.getByRole('tab', { name: '最新课程' }).click()
  await expect(locateOnTopScreen(page, '甜甜圈直播：现炸现蘸')).toBeInViewport()
  await expect(name).not.toBeInViewport()
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0)
})
