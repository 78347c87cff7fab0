import type { Page } from '@playwright/test'
import { expect, test } from './app'
import { choosePictures, endWhileSending, loseAnswer, openAbove, requests, scrollTo, tap } from './page'

test.beforeEach(async ({ page, service }) => {
  await service.logIn()
  // The form opens a file dialog by itself, and closes with it. Here the dialog stays open.
  page.on('filechooser', () => {})
})

const pictures = (page: Page) => page.getByLabel(/^图片\d$/)
const publish = (page: Page) => page.getByRole('button', { name: '发布' })
const uploaded = async (page: Page) => {
  await expect(page.getByLabel('删除图片').first()).toBeVisible()
  await expect(page.getByText(/%$/)).toHaveCount(0)
}
const addPictures = async (page: Page, count: number) => {
  await choosePictures(page, count, () => page.getByLabel('添加图片').click())
  await uploaded(page)
}

/** Counts the posts that the service is asked for. */
function countPosts(page: Page) {
  const posts: string[] = []
  page.on('request', (request) => {
    if (request.method() === 'POST' && /\/dish\/add/.test(request.url())) posts.push(request.postData() ?? '')
  })
  return posts
}

test('a dish is posted once, without the picture that was refused; its author can delete it', async ({
  page,
  service,
}) => {
  const posts = countPosts(page)
  await page.goto('/')
  await page.getByLabel('发布').click()
  await choosePictures(page, 2, () => page.getByText('上传作品').click())
  await page.getByPlaceholder('说点关于美食的点滴…').fill('第一次就成功了')
  await uploaded(page)
  await service.trouble('/api/file/uploadImage', { code: 1, msg: '图片太大了' })
  await addPictures(page, 1)
  await expect(page.getByText('图片太大了')).toBeVisible()

  await service.trouble('/api/dish/add', { delay: 500 })
  await publish(page).click()
  await page.getByText('确定').dblclick()
  await expect(page.getByText('发布成功')).toBeVisible()
  await page.getByText('关闭').click()
  await page.waitForURL(/\/dish\/\d+$/)
  await expect(page.getByText('第一次就成功了')).toBeVisible()
  await expect(pictures(page)).toHaveCount(2)
  expect(posts).toHaveLength(1)

  await page.getByRole('button', { name: '删除' }).click()
  await page.getByText('确定').click()
  await page.waitForURL('/')
})

test('a dish made from a recipe leads to it, and its baker rates the recipe', async ({ page, service }) => {
  await page.goto('/dish/edit')
  await addPictures(page, 1)
  await page.getByText('关联食谱').click()
  await page.getByText('经典黄油可颂').click()
  await expect(page.getByText('是照着食谱做的？')).toBeHidden()
  await service.trouble('/api/dish/add', { code: 1, msg: '发得太快了' })
  await publish(page).click()
  await expect(page.getByText('发得太快了')).toBeVisible()

  await service.trouble('/api/dish/add', {})
  await publish(page).click()
  await page.getByText('关闭').click()
  await page.getByText('提交').click()
  await expect(page.getByText('未评分')).toBeVisible()
  await page.getByText('很好').click()
  await page.getByText('提交').click()
  await expect(page.getByText('评价成功')).toBeVisible()
  await page.getByText('经典黄油可颂').click()
  await page.waitForURL(/\/recipe\/\d+$/)
})

test('a dish whose answer was lost is posted all the same, once', async ({ page }) => {
  const posts = countPosts(page)
  await page.goto('/dish/edit')
  await addPictures(page, 1)
  await page.getByPlaceholder('说点关于美食的点滴…').fill('网络断断续续')
  await loseAnswer(page, 'dish/add')
  await publish(page).click()
  await expect(page.getByText('发布成功')).toBeVisible()
  await page.getByText('关闭').click()
  await page.waitForURL(/\/dish\/\d+$/)
  await expect(page.getByText('网络断断续续')).toBeVisible()
  expect(posts).toHaveLength(1)
})

for (const [moment, path, address] of [
  ['the answer', 'dish/add', '/dish/edit'],
  ['its tribe has it', 'tribe/addDish', '/dish/edit?tribeId=1'],
  ['a lost answer is looked into', 'client/getDish', '/dish/edit'],
]) {
  test(`a dish whose app ended before ${moment} is in its form again, and is posted once`, async ({ page }) => {
    const posts = countPosts(page)
    const text = page.getByPlaceholder('说点关于美食的点滴…')
    await page.goto(address)
    await addPictures(page, 1)
    await text.fill('手机没电了')
    if (path === 'client/getDish') await loseAnswer(page, 'dish/add')
    await endWhileSending(page, path, () => publish(page).click())
    await expect(text).toHaveValue('手机没电了')
    await expect(page.getByLabel('删除图片')).toHaveCount(1)
    await text.fill('手机又有电了')
    await publish(page).click()
    await expect(page.getByText('发布成功')).toBeVisible()
    expect(posts).toHaveLength(1)
    await page.goto('/client/11')
    await page.goto(address)
    await expect(text).toHaveValue('')
  })
}

test('the next dish does not take the place of one that was posted when the app ended', async ({ page }) => {
  const posts = countPosts(page)
  const changes = requests(page, '/dish/mod')
  const text = page.getByPlaceholder('说点关于美食的点滴…')
  await page.goto('/dish/edit')
  await addPictures(page, 1)
  await text.fill('手机没电了')
  await endWhileSending(page, 'dish/add', () => publish(page).click())
  await page.getByLabel('删除图片').click()
  await addPictures(page, 1)
  await text.fill('今天烤了泡芙')
  await publish(page).click()
  await expect(page.getByText('“手机没电了”已经发送成功')).toBeVisible()
  await tap(page, '知道了')
  await publish(page).click()
  await expect(page.getByText('发布成功')).toBeVisible()
  expect([posts.length, changes.length]).toEqual([2, 0])
})

test('one step back loses no dish: the form asks, and stays when a post on its way is refused', async ({
  page,
  service,
}) => {
  await page.goto('/dish/edit')
  await addPictures(page, 1)
  const text = page.getByPlaceholder('说点关于美食的点滴…')
  await text.fill('写了很久')
  await page.goBack()
  await page.getByText('取消').click()

  await service.trouble('/api/dish/add', { code: 1, msg: '发得太快了', delay: 1500 })
  await publish(page).click()
  await page.goBack()
  await expect(page.getByText('发得太快了')).toBeVisible()
  await expect(text).toHaveValue('写了很久')
  await page.goBack()
  await page.getByText('确定', { exact: true }).click()
  await expect(text).toHaveCount(0)
})

test('when only the tribe refuses a dish, the next try is not a second dish', async ({ page, service }) => {
  const posts = countPosts(page)
  await page.goto('/dish/edit?tribeId=1')
  await addPictures(page, 1)
  await uploaded(page)
  await service.trouble('/api/tribe/addDish', { code: 1, msg: '部落正在休息' })
  await publish(page).click()
  await expect(page.getByText('部落正在休息')).toBeVisible()
  await service.trouble('/api/tribe/addDish', {})
  await publish(page).click()
  await expect(page.getByText('发布成功')).toBeVisible()
  expect(posts).toHaveLength(1)
})

test('a dish for a contest opens where users vote for it', async ({ page }) => {
  await page.goto('/dish/edit?activityId=9901&activityAwardType=16')
  await expect(page.getByText('关联食谱')).toBeHidden()
  await addPictures(page, 1)
  await publish(page).click()
  await expect(page.getByText('参赛成功')).toBeVisible()
  await expect(page.getByLabel('投票')).toHaveText('0')
  await page.getByLabel('投票').click()
  await expect(page.getByLabel('投票')).toHaveText('1')
})

test('a like that the service refuses goes back, on the dish’s page and in a list', async ({ page, service }) => {
  for (const address of ['/dish/3001', '/allDish/1001']) {
    await page.goto(address)
    const likes = page.getByText(/^194$/)
    await expect(likes).toBeVisible()
    await service.trouble('/api/', { code: 1, msg: '休息一下' })
    await likes.click()
    await expect(page.getByText('休息一下')).toBeVisible()
    await expect(likes).toBeVisible()
    await service.reset()
    await service.logIn()
  }
})

test('who comes for the comments of a dish finds them at the top', async ({ page }) => {
  await page.goto('/dish/3061?location=bottom')
  const count = page.getByText(/\d+ 条评论/)
  await expect(count).toBeVisible()
  await expect(count).not.toBeInViewport()
})

test('a deleted dish leaves its recipe at once, and is gone from its own page further down', async ({
  page,
  service,
}) => {
  const words = page.getByText('第一次做就成功了，方子很稳！')
  await service.logIn(12)
  await page.goto('/dish/3001')
  await words.waitFor()
  await openAbove(page, '/recipe/1001')
  await scrollTo(page, '烤箱温度高了 10 度')
  await words.last().click()
  await page.waitForURL('/dish/3001')
  await service.trouble('/api/recipe/get', { delay: 20_000 })
  await page.getByRole('button', { name: '删除' }).last().click()
  await tap(page, '确定')
  await page.waitForURL('/recipe/1001')
  await expect(page.getByText('烤箱温度高了 10 度')).toBeInViewport()
  // Its own page is below the recipe.
  await expect(words).toHaveCount(1)

  await page.goBack()
  await expect(page.getByText('刷新')).toBeVisible()
  await expect(words).toHaveCount(0)
})
