import { expect, test } from './fixtures'
import { choosePictures, locateOnTopScreen } from './pageHelpers'

test.beforeEach(({ service }) => service.logIn())

test('shows similar questions while the user types, and posts the question once on a double tap', async ({
  page,
  service,
}) => {
  const posts: string[] = []
  page.on('request', (request) => {
    if (request.url().includes('/education/addFaq')) posts.push(request.postData() ?? '')
  })
  await page.goto('/universityFaqList?contentId=8512')
  await page.getByRole('button', { name: '给导师留言' }).click()
  await page.getByPlaceholder('写下你对本课程的疑惑').fill('我的也开裂了')
  await expect(locateOnTopScreen(page, '烤到一半表面就开裂了，是温度太高吗？')).toBeVisible()
  await choosePictures(page, 1, () => page.getByLabel('添加图片').click())
  await expect(page.getByLabel('删除图片')).toBeVisible()
  await expect(page.getByText(/%$/)).toHaveCount(0)

  await page.getByRole('button', { name: '发布' }).click()
  await page.getByText('去看看', { exact: true }).first().click()
  await expect(page.getByText('瑞士卷不开裂的秘密')).toBeVisible()
  await page.getByRole('button', { name: '返回' }).click()
  await service.overrideResponse('/api/education/addFaq', { code: 1, msg: '提问太快了' })
  await page.getByText('继续提问').click()
  await expect(page.getByText('提问太快了')).toBeVisible()
  expect(posts).toHaveLength(1)

  await service.overrideResponse('/api/education/addFaq', { delay: 500 })
  await page.getByText('继续提问').dblclick()
  await expect(page.getByText('开启学堂微信服务')).toBeVisible()
  await page.getByLabel('关闭').last().click()
  await expect(page).toHaveURL(/universityFaqClientList/)
  await page.getByText('我的也开裂了').click()
  await expect(page.getByLabel('图片1')).toBeVisible()
  expect(posts).toHaveLength(2)
})

test('updates the "useful" count of an answer on its own page and in the list, unless the server rejects it', async ({
  page,
  service,
}) => {
  await page.goto('/universityFaqList?contentId=8512')
  const useful = page.getByLabel('有用').first()
  const before = Number(await useful.textContent())
  const response = page.waitForResponse(/education\/likeFaq/)
  await useful.click()
  await expect(useful).toHaveText(String(before + 1))
  await response
  await page.getByText('烤到一半表面就开裂了，是温度太高吗？').click()
  await expect(locateOnTopScreen(page, '瑞士卷不开裂的秘密')).toBeVisible()
  const onPage = page.getByLabel('有用').last()
  await expect(onPage).toHaveText(String(before + 1))
  await service.overrideResponse('/api/education/unLikeFaq', { code: 1, msg: '休息一下' })
  await onPage.click()
  await expect(page.getByText('休息一下')).toBeVisible()
  await expect(onPage).toHaveText(String(before + 1))
  await service.overrideResponse('/api/education/unLikeFaq', {})
  await onPage.click()
  await expect(onPage).toHaveText(String(before))
  await page.goBack()
  await expect(useful).toHaveText(String(before))
})

test('finds questions by keyword, and lets the user repeat a failed search', async ({ page, service }) => {
  await page.goto('/universityFaqList?contentId=8501')
  await page.getByText('请输入问题关键字，如：开裂').click()
  await service.overrideResponse('/api/search/GetCourseFaq', { code: 1, msg: '搜索太忙了' })
  await page.getByPlaceholder('请输入问题关键字，如：开裂').fill('黄油')
  await page.keyboard.press('Enter')
  await expect(page.getByText('搜索太忙了')).toBeVisible()
  await service.overrideResponse('/api/search/GetCourseFaq', {})
  await page.getByText('搜索', { exact: true }).click()
  await page.getByText('黄油要软化到什么程度？').click()
  await expect(page.getByText('儿童生日蛋糕：四种造型')).toBeVisible()
  await page.goBack()
  await page.getByPlaceholder('请输入问题关键字，如：开裂').fill('pizza')
  await page.keyboard.press('Enter')
  await expect(page.getByText('暂无搜索结果')).toBeVisible()
})
