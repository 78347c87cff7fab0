import { expect, test } from './fixtures'
import { expireSession, limitToTopScreen, logInByPhone, pushScreen, tap } from './pageHelpers'

test.beforeEach(({ service }) => service.logIn())

for (const [name, address, placeholder] of [
  ['心愿', '/wishActivityEdit/9944', '编辑你的心愿~'],
  ['问题', '/question/description/戚风', '填写问题相关描述信息（选填）'],
  ['作业', '/dishEdit?contentId=8501', '说点关于美食的点滴'],
  ['问题', '/universityFaqEdit?contentId=8501', '写下你对本课程的疑惑'],
]) {
  test(`keeps the draft at ${address} after a restart, and asks before it is discarded`, async ({ page }) => {
    // The homework form opens a file dialog immediately, and closes if it is canceled. This listener keeps the dialog
    // open.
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

test('keeps separate drafts when the same form is open twice', async ({ page }) => {
  const text = limitToTopScreen(page.getByPlaceholder(QUESTION.placeholder))
  await page.goto(QUESTION.address)
  await text.fill('为什么会开裂？')
  await pushScreen(page, '/universityFaqClientList')
  await pushScreen(page, QUESTION.address)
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

test('does not show the draft of a member to another member who logs in', async ({ page }) => {
  const text = page.getByPlaceholder(QUESTION.placeholder)
  await page.goto(QUESTION.address)
  await text.fill('为什么会开裂？')
  await page.reload()
  await expect(text).toHaveValue('为什么会开裂？')
  await expireSession(page)
  await tap(page, '发布')
  await expect(page).toHaveURL('/login')
  await page.goBack()
  await text.fill('为什么会开裂呢？')
  await tap(page, '发布')
  await logInByPhone(page, '13900001001')
  await expect(page).toHaveURL('/')
  await pushScreen(page, QUESTION.address)
  await expect(text).toHaveValue('')
})
