import { expect, test } from './app'
import { endSession, inFront, logInByPhone, openAbove, tap } from './page'

test.beforeEach(({ service }) => service.logIn())

for (const [name, address, placeholder] of [
  ['心愿', '/wishActivityEdit/9944', '编辑你的心愿~'],
  ['问题', '/question/description/戚风', '填写问题相关描述信息（选填）'],
  ['作业', '/dishEdit?contentId=8501', '说点关于美食的点滴'],
  ['问题', '/universityFaqEdit?contentId=8501', '写下你对本课程的疑惑'],
]) {
  test(`neither one step back nor the end of the app loses what was written at ${address}`, async ({ page }) => {
    // Without a listener the browser gives up the picker that homework opens with, and the page leaves.
    page.on('filechooser', () => {})
    await page.goto(address)
    const text = page.getByPlaceholder(placeholder)
    await text.fill('写了很久')
    await page.goBack()
    await expect(page.getByText(`${name}还没有发布，确定离开吗？`)).toBeVisible()
    await tap(page, '取消')
    await expect(text).toHaveValue('写了很久')
    await page.reload()
    await expect(text).toHaveValue('写了很久')
    await page.goBack()
    await page.getByText('确定', { exact: true }).click()
    await expect(text).toHaveCount(0)
    await page.goto(address)
    await expect(text).toHaveValue('')
  })
}

const QUESTION = { address: '/universityFaqEdit?contentId=8501', placeholder: '写下你对本课程的疑惑' }

test('the same form opened once more has a text of its own', async ({ page }) => {
  const text = inFront(page.getByPlaceholder(QUESTION.placeholder))
  await page.goto(QUESTION.address)
  await text.fill('为什么会开裂？')
  await openAbove(page, '/universityFaqClientList')
  await openAbove(page, QUESTION.address)
  await expect(text).toHaveValue('')
  await text.fill('可以用空气炸锅吗？')
  await page.goBack()
  await tap(page, '确定')
  await expect(page).toHaveURL('/universityFaqClientList')
  await page.goBack()
  await expect(text).toHaveValue('为什么会开裂？')
  await page.reload()
  await expect(text).toHaveValue('为什么会开裂？')
})

test('what a member has written on a form stays theirs when somebody else logs in there', async ({ page }) => {
  const text = page.getByPlaceholder(QUESTION.placeholder)
  await page.goto(QUESTION.address)
  await text.fill('为什么会开裂？')
  await page.reload()
  await expect(text).toHaveValue('为什么会开裂？')
  await endSession(page)
  await tap(page, '发布')
  await expect(page).toHaveURL('/login')
  await page.goBack()
  await text.fill('为什么会开裂呢？')
  await tap(page, '发布')
  await logInByPhone(page, '13900001001')
  await expect(page).toHaveURL(QUESTION.address)
  await expect(text).toHaveValue('')
})
