import { expect, test } from './app'
import { choosePictures, loseAnswer, openAbove, top } from './page'

test.beforeEach(({ service }) => service.logIn())

test('homework is handed in once; the first one leads to the rating of the course', async ({ page, service }) => {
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
  await service.trouble('/api/education/isFirstScore', { delay: 500 })
  await page.getByRole('button', { name: '发布' }).dblclick()

  await expect(page.getByText('“满意”')).toBeVisible()
  await page.getByLabel('5星').click()
  await expect(page.getByText('“无可挑剔”')).toBeVisible()
  await service.trouble('/api/education/setCourseScore', { code: 1, msg: '评价太快了' })
  await page.getByText('提交').click()
  await expect(page.getByText('评价太快了')).toBeVisible()
  await service.trouble('/api/education/setCourseScore', {})
  await page.getByText('提交').click()
  await expect(page).toHaveURL(/dishRank/)
  await expect(page.getByRole('tab', { name: '最新', selected: true })).toBeVisible()
  await expect(page.getByText('烘焙新手小满')).toBeVisible()
  expect(posts).toHaveLength(1)
})

test('a student reads the teacher’s first words once', async ({ page, service }) => {
  const address = '/universityDish/8109'
  // Who has made it is known only to the sample content.
  const answer = page.waitForResponse(/dish\/get\?/)
  await page.goto(address)
  const { dish } = (await (await answer).json()).data
  // Late answers would still tell the page who was logged in before.
  await page.goto('about:blank')
  await service.logIn(dish.clientId)
  await page.goto(address)
  await page.getByText('导师点评了你的作业').waitFor()
  await page.getByLabel('关闭').click()
  await page.reload()
  await expect(page.getByText('导师点评：')).toBeVisible()
  await expect(page.getByText('导师点评了你的作业')).toHaveCount(0)
})

test('a teacher’s comment waits while its writer looks around, and stands below the homework once sent', async ({
  page,
  service,
}) => {
  const TEACHER = 13
  await service.logIn(TEACHER)
  await page.goto('/universityDish/8149')
  const field = page.getByPlaceholder('导师评语…')
  await field.fill('烤得真好')
  // Below three screens a page drops what it shows.
  for (const address of ['/lesson?contentId=8507', '/universityTeacher/13', '/universityFaqList?contentId=8507']) {
    await openAbove(page, address)
  }
  await expect(field).toHaveCount(0)
  await page.evaluate(() => history.go(-3))
  await expect(field).toHaveValue('烤得真好')
  await service.trouble('/api/comment/writeComment', { code: 1, msg: '评论太快了' })
  await page.getByText('发送').click()
  await expect(page.getByText('评论太快了')).toBeVisible()
  await service.trouble('/api/comment/writeComment', {})
  await loseAnswer(page, 'comment/writeComment')
  await page.getByText('发送').click()
  await expect(field).toHaveValue('')
  await expect(page.getByText('导师点评：')).toBeVisible()
  await expect(page.getByText('烤得真好')).toBeVisible()
})

test('a tap on a tab of the teacher’s page makes room for its cards, and few of them are soon complete', async ({
  page,
}) => {
  await page.goto('/universityTeacher/22')
  const name = top(page, '老周做面包')
  await expect(name).toBeInViewport()
  await page.getByRole('tab', { name: '最新课程' }).click()
  await expect(top(page, '甜甜圈直播：现炸现蘸')).toBeInViewport()
  await expect(name).not.toBeInViewport()
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0)
})
