import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import {
  choosePictures,
  dropNextResponse,
  locateOnTopScreen,
  pushScreen,
  scrollTo,
  tap,
  waitForNetworkIdle,
} from './pageHelpers'

test.beforeEach(({ service }) => service.logIn())

/** Fills in the title of a new question, and opens the next step of the form. */
async function writeTitle(page: Page, title: string) {
  await page.getByPlaceholder('请提出与烘焙相关的问题，否则将被删除').fill(title)
  await tap(page, '下一步')
}

test('posts a question with pictures once, after the server has rejected a picture and the first attempt', async ({
  page,
  service,
}) => {
  const title = '100%黑巧/可可粉能互换吗？'
  await page.goto('/questionAndAnswer')
  await tap(page, '提问')
  await writeTitle(page, ` ${title} `)
  await page.getByPlaceholder('填写问题相关描述信息（选填）').fill('差 <5 克\n会苦吗')
  await choosePictures(page, 1, () => tap(page, '上传图片'))
  await expect(page.getByText(/%$/)).toHaveCount(0)
  await service.overrideResponse('/api/file/uploadImage', { code: 1, msg: '图片太大了' })
  await choosePictures(page, 1, () => tap(page, '上传图片'))
  await expect(page.getByText('图片太大了')).toBeVisible()
  await service.overrideResponse('/api/file/uploadImage', {})

  await service.overrideResponse('/api/question/addQuestion', { code: 1, msg: '提问太快了' })
  await tap(page, '发布')
  await tap(page, '发布')
  await expect(page.getByText('提问太快了')).toBeVisible()

  await service.overrideResponse('/api/question/addQuestion', { delay: 500 })
  await tap(page, '发布')
  await locateOnTopScreen(page, '发布').dblclick()
  await expect(page.getByText('发布成功')).toBeVisible()
  await page.waitForURL('/questionAndAnswer')
  await expect(page.getByText(title)).toHaveCount(1)
  await page.getByText(title).click()
  const text = page.frameLocator('iframe')
  await expect(text.getByText('差 <5 克')).toBeVisible()
  await expect(text.locator('img')).toHaveCount(2)
})

test('shows similar questions before a question is posted, and then returns to its recipe', async ({ page }) => {
  await page.goto('/recipe/1030')
  await scrollTo(page, '如果有疑问可以向作者提问哦')
  await page.getByText('提问', { exact: true }).first().click()
  await writeTitle(page, '戚风倒扣着也会缩腰吗')
  await tap(page, '戚风倒扣着还是缩腰，问题出在哪？')
  await page.waitForURL('/question/5001')
  await page.goBack()
  // The similar questions appear again when the field loses focus. They must not move the button that is being tapped.
  await page.getByPlaceholder('填写问题相关描述信息（选填）').click()
  await expect(page.getByText('相似问题')).toBeHidden()
  await choosePictures(page, 0, () => tap(page, '上传图片'))
  await expect(page.getByText('相似问题')).toBeVisible()
  await tap(page, '发布')
  await tap(page, '发布')
  await expect(page.getByText('提问成功，解答后将通知你！')).toBeVisible()
  await page.waitForURL('/recipe/1030')
})

test('posts an answer, comments on it, and invites another user to answer', async ({ page, service }) => {
  await page.goto('/question/5009')
  await tap(page, '我来回答')
  const field = page.getByPlaceholder('回答Ta的问题')
  await field.fill('  ')
  await tap(page, '发布')
  await field.fill('面团先冷藏半小时，温度<b 再降 &lt; 10 度')
  await service.overrideResponse('/api/question/addAnswer', { code: 1, msg: '回答太快了' })
  await tap(page, '发布')
  await tap(page, '发布')
  await expect(page.getByText('回答太快了')).toBeVisible()
  await service.overrideResponse('/api/question/addAnswer', {})
  await tap(page, '发布')
  await tap(page, '发布')
  await expect(page.getByText('1 回答')).toBeVisible()
  await expect(page.getByText('温度<b 再降 &lt; 10 度')).toBeVisible()

  const comment = page.getByPlaceholder('请输入评论')
  let send = () => {}
  const isAwaited = new Promise<void>((resolve) => {
    send = resolve
  })
  await page.route(/comment\/writeComment/, (route) => isAwaited.then(() => route.fallback()))
  await tap(page, '评论')
  await comment.fill('试过了，有用')
  const isRefreshed = page.waitForResponse(/getAnswers/)
  await tap(page, '确定')
  await tap(page, '取消')
  await tap(page, '评论')
  await comment.fill('还很香')
  send()
  await isRefreshed
  await expect(comment).toHaveValue('还很香')
  await tap(page, '确定')
  await page.waitForURL(/\/answer\/\d+$/)
  await expect(comment).toHaveCount(0)
  await expect(page.getByText('试过了，有用')).toBeVisible()
  await expect(page.getByText('还很香')).toBeVisible()
  await expect(page.getByText('+关注')).toHaveCount(0)
  await page.goBack()

  await tap(page, '邀请回答')
  const search = page.getByPlaceholder('搜索你想邀请的人')
  await search.fill('云朵')
  await expect(page.getByText('邀请', { exact: true })).toHaveCount(1)
  await tap(page, '邀请')
  await expect(page.getByText('已邀请')).toBeVisible()
  await search.fill('')
  await expect(page.getByText('小麦的厨房')).toBeVisible()
})

test('updates the number of answers in the search results after the user has answered a question', async ({ page }) => {
  await page.goto('/search/answer/曲奇挤完花纹')
  await expect(page.getByText('0个回答')).toBeVisible()
  await tap(page, /曲奇挤完花纹/)
  await tap(page, '我来回答')
  await page.getByPlaceholder('回答Ta的问题').fill('先冷藏半小时')
  await tap(page, '发布')
  await tap(page, '发布')
  await expect(page.getByText('1 回答')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('1个回答')).toBeVisible()
})

for (const [address, placeholder] of [
  ['/question/edit?recipeContentId=1030', '请提出与烘焙相关的问题，否则将被删除'],
  ['/recipeQuestion?recipeContentId=1030', '这里输入提问内容'],
  ['/answer/edit/5009', '回答Ta的问题'],
]) {
  test(`keeps the draft at ${address} until the user discards it`, async ({ page }) => {
    await page.goto('/questionAndAnswer')
    await pushScreen(page, address)
    const field = page.getByPlaceholder(placeholder)
    await field.fill('写了很久')
    await page.goBack()
    await expect(field).toHaveCount(0)
    await pushScreen(page, address)
    await expect(field).toHaveValue('写了很久')
    if (address.startsWith('/recipeQuestion')) return
    await tap(page, '取消')
    await expect(field).toHaveCount(0)
    await pushScreen(page, address)
    await expect(field).toHaveValue('')
  })
}

test('keeps the description of a question until the user cancels the question', async ({ page }) => {
  const description = page.getByPlaceholder('填写问题相关描述信息（选填）')
  const openDescription = async () => {
    await page.getByPlaceholder('请提出与烘焙相关的问题，否则将被删除').fill('会开裂吗')
    await tap(page, '下一步')
  }
  await page.goto('/questionAndAnswer')
  await pushScreen(page, '/question/edit')
  await openDescription()
  await description.fill('烤箱 150 度')
  await page.goBack()
  await openDescription()
  await expect(description).toHaveValue('烤箱 150 度')
  await page.goBack()
  await tap(page, '取消')
  await pushScreen(page, '/question/edit')
  await openDescription()
  await expect(description).toHaveValue('')
})

test('asks before it posts a question or an answer again whose response was lost', async ({ page }) => {
  await dropNextResponse(page, 'question/addQuestion')
  await page.goto('/recipeQuestion?recipeContentId=1030')
  await page.getByPlaceholder('这里输入提问内容').fill('可以用六寸的模具吗')
  await tap(page, '发布')
  await expect(page.getByText('没有收到回复，但可能已经成功了')).toBeVisible()
  await tap(page, '发布')
  await tap(page, '去看看')
  await expect(locateOnTopScreen(page, '可以用六寸的模具吗')).toHaveCount(1)

  await tap(page, '可以用六寸的模具吗')
  await tap(page, '我来回答')
  await page.getByPlaceholder('回答Ta的问题').fill('可以，<b 烤 40 分钟')
  await dropNextResponse(page, 'question/addAnswer')
  for (const _try of [1, 2]) {
    await tap(page, '发布')
    await tap(page, '发布')
  }
  await tap(page, '去看看')
  await expect(locateOnTopScreen(page, /：可以，<b 烤 40 分钟$/)).toHaveCount(1)
})

test('edits an answer only after it has loaded, and keeps its picture and link', async ({ page, service }) => {
  await service.overrideResponse('/api/question/getAnswer', { code: 1, msg: '休息一下' })
  await page.goto('/answer/edit/5004?answerId=6009')
  await expect(page.getByText('刷新')).toBeVisible()
  await expect(page.getByRole('textbox')).toHaveCount(0)
  // The app loads the answer again by itself when the server has confirmed the login.
  await waitForNetworkIdle(page)
  await service.overrideResponse('/api/question/getAnswer', {})
  await tap(page, '刷新')
  const field = page.getByRole('textbox')
  await expect(field).toHaveValue(/^或者干脆.*\n睡前揉好.*更香。$/s)
  await field.fill((await field.inputValue()).replace('睡前', '晚上'))
  await tap(page, '取消')
  await pushScreen(page, '/answer/edit/5004?answerId=6009')
  await tap(page, '继续')
  await expect(field).toHaveValue(/晚上揉好/)
  await tap(page, '发布')
  await tap(page, '发布')
  await expect(page.getByText('修改成功')).toBeVisible()
  await page.goto('/answer/6009')
  await expect(page.getByText('晚上揉好放冰箱')).toBeVisible()
  await expect(page.getByText('这个方子', { exact: true })).toBeVisible()
  await expect(page.getByLabel('查看大图')).toBeVisible()
})

test('restores the scroll position of each question list when the user switches between them', async ({ page }) => {
  await page.goto('/questionAndAnswer')
  await scrollTo(page, '椰子油可以换掉配方里的黄油吗？')
  await tap(page, '最热问题')
  await expect(page.getByText('豆沙包：').first()).toBeVisible()
  await tap(page, '最新问题')
  await expect(page.getByText('椰子油可以换掉配方里的黄油吗？')).toBeInViewport()
})
