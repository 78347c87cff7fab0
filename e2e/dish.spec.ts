import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import {
  choosePictures,
  dropNextResponse,
  locateOnTopScreen,
  pushScreen,
  reloadDuringRequest,
  scrollTo,
  tap,
} from './pageHelpers'

test.beforeEach(async ({ page, service }) => {
  await service.logIn()
  // The form opens a file dialog immediately, and closes if it is canceled. This listener keeps the dialog open.
  page.on('filechooser', () => {})
})

const pictures = (page: Page) => page.getByLabel(/^图片\d$/)
const getPublishButton = (page: Page) => page.getByRole('button', { name: '发布' })
const waitForUploads = async (page: Page) => {
  await expect(page.getByLabel('删除图片').first()).toBeVisible()
  await expect(page.getByText(/%$/)).toHaveCount(0)
}
const addPictures = async (page: Page, count: number) => {
  await choosePictures(page, count, () => page.getByLabel('添加图片').click())
  await waitForUploads(page)
}

/** Records the requests that create a dish. Returns the array to which their bodies are added. */
function recordPostRequests(page: Page) {
  const posts: string[] = []
  page.on('request', (request) => {
    if (request.method() === 'POST' && /\/dish\/add/.test(request.url())) posts.push(request.postData() ?? '')
  })
  return posts
}

test('posts a dish once on a double tap, without rejected pictures, and lets its author delete it', async ({
  page,
  service,
}) => {
  const posts = recordPostRequests(page)
  await page.goto('/')
  await page.getByLabel('发布').click()
  await choosePictures(page, 2, () => page.getByText('上传作品').click())
  await page.getByPlaceholder('说点关于美食的点滴…').fill('第一次就成功了')
  await waitForUploads(page)
  await service.overrideResponse('/api/file/uploadImage', { code: 1, msg: '图片太大了' })
  await addPictures(page, 1)
  await expect(page.getByText('图片太大了')).toBeVisible()

  await service.overrideResponse('/api/dish/add', { delay: 500 })
  await getPublishButton(page).click()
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

test('links a dish to its recipe, and asks its author to rate the recipe', async ({ page, service }) => {
  await page.goto('/dish/edit')
  await addPictures(page, 1)
  await page.getByText('关联食谱').click()
  await tap(page, '经典黄油可颂')
  await expect(page.getByText('是照着食谱做的？')).toBeHidden()
  await service.overrideResponse('/api/dish/add', { code: 1, msg: '发得太快了' })
  await getPublishButton(page).click()
  await expect(page.getByText('发得太快了')).toBeVisible()

  await service.overrideResponse('/api/dish/add', {})
  await getPublishButton(page).click()
  await page.getByText('关闭').click()
  await page.getByText('提交').click()
  await expect(page.getByText('未评分')).toBeVisible()
  await page.getByText('很好').click()
  await page.getByText('提交').click()
  await expect(page.getByText('评价成功')).toBeVisible()
  await page.getByText('经典黄油可颂').click()
  await page.waitForURL(/\/recipe\/\d+$/)
})

test('asks before it posts a dish again whose response was lost, and shows where the first one is', async ({
  page,
}) => {
  const posts = recordPostRequests(page)
  await page.goto('/dish/edit')
  await addPictures(page, 1)
  const text = page.getByPlaceholder('说点关于美食的点滴…')
  await text.fill('网络断断续续')
  await dropNextResponse(page, 'dish/add')
  await getPublishButton(page).click()
  await expect(page.getByText('没有收到回复，但可能已经成功了')).toBeVisible()
  await getPublishButton(page).click()
  await tap(page, '去看看')
  await expect(page).toHaveURL(/dishshow/)
  await expect(locateOnTopScreen(page, '网络断断续续')).toBeVisible()
  expect(posts).toHaveLength(1)
  await page.goBack()
  await expect(text).toHaveValue('网络断断续续')
})

for (const [moment, path, address] of [
  ['creating it', 'dish/add', '/dish/edit'],
  ['adding it to its tribe', 'tribe/addDish', '/dish/edit?tribeId=1'],
]) {
  test(`restores the form of a dish if the app was killed while ${moment}, and does not post it twice`, async ({
    page,
  }) => {
    const posts = recordPostRequests(page)
    const text = page.getByPlaceholder('说点关于美食的点滴…')
    await page.goto(address)
    await addPictures(page, 1)
    await text.fill('手机没电了')
    await reloadDuringRequest(page, path, () => getPublishButton(page).click())
    await expect(text).toHaveValue('手机没电了')
    await expect(page.getByLabel('删除图片')).toHaveCount(1)
    await getPublishButton(page).click()
    await expect(page.getByText(path === 'dish/add' ? '要重新提交吗？' : '发布成功')).toBeVisible()
    expect(posts).toHaveLength(1)
  })
}

test('keeps a dish, with its pictures, if the user goes back or the server rejects it', async ({ page, service }) => {
  await page.goto('/dish/edit')
  await addPictures(page, 1)
  const text = page.getByPlaceholder('说点关于美食的点滴…')
  await text.fill('写了很久')
  await page.goBack()
  await expect(text).toHaveCount(0)
  await pushScreen(page, '/dish/edit')
  await expect(text).toHaveValue('写了很久')
  await expect(page.getByLabel('删除图片')).toHaveCount(1)

  await service.overrideResponse('/api/dish/add', { code: 1, msg: '发得太快了' })
  await getPublishButton(page).click()
  await expect(page.getByText('发得太快了')).toBeVisible()
  await expect(text).toHaveValue('写了很久')
})

test('does not create a dish twice when only adding it to the tribe has failed', async ({ page, service }) => {
  const posts = recordPostRequests(page)
  await page.goto('/dish/edit?tribeId=1')
  await addPictures(page, 1)
  await waitForUploads(page)
  await service.overrideResponse('/api/tribe/addDish', { code: 1, msg: '部落正在休息' })
  await getPublishButton(page).click()
  await expect(page.getByText('部落正在休息')).toBeVisible()
  await service.overrideResponse('/api/tribe/addDish', {})
  await getPublishButton(page).click()
  await expect(page.getByText('发布成功')).toBeVisible()
  expect(posts).toHaveLength(1)
})

test('opens the voting page of a contest after a dish was posted for it', async ({ page }) => {
  await page.goto('/dish/edit?activityId=9901&activityAwardType=16')
  await expect(page.getByText('关联食谱')).toBeHidden()
  await addPictures(page, 1)
  await getPublishButton(page).click()
  await expect(page.getByText('参赛成功')).toBeVisible()
  await expect(page.getByLabel('投票')).toHaveText('0')
  await page.getByLabel('投票').click()
  await expect(page.getByLabel('投票')).toHaveText('1')
})

test('reverts a like that the server rejects, on the page of a dish and in a list', async ({ page, service }) => {
  for (const address of ['/dish/3001', '/allDish/1001']) {
    await page.goto(address)
    const likes = page.getByText(/^194$/)
    await expect(likes).toBeVisible()
    await service.overrideResponse('/api/', { code: 1, msg: '休息一下' })
    await likes.click()
    await expect(page.getByText('休息一下')).toBeVisible()
    await expect(likes).toBeVisible()
    await service.reset()
    await service.logIn()
  }
})

test('scrolls to the comments of a dish when the link asks for them', async ({ page }) => {
  await page.goto('/dish/3061?location=bottom')
  const count = page.getByText(/\d+ 条评论/)
  await expect(count).toBeVisible()
  await expect(count).not.toBeInViewport()
})

test('removes a deleted dish from its recipe immediately, and from its own page below', async ({ page, service }) => {
  const words = page.getByText('第一次做就成功了，方子很稳！')
  await service.logIn(19)
  await page.goto('/dish/3001')
  await words.waitFor()
  await pushScreen(page, '/recipe/1001')
  await scrollTo(page, '烤箱温度高了 10 度')
  await words.last().click()
  await page.waitForURL('/dish/3001')
  await service.overrideResponse('/api/recipe/get', { delay: 20_000 })
  await page.getByRole('button', { name: '删除' }).last().click()
  await tap(page, '确定')
  await page.waitForURL('/recipe/1001')
  await expect(page.getByText('烤箱温度高了 10 度')).toBeInViewport()
  // The remaining text is on the dish's own page, which is still open below the recipe.
  await expect(words).toHaveCount(1)

  await page.goBack()
  await expect(page.getByText('刷新')).toBeVisible()
  await expect(words).toHaveCount(0)
})
