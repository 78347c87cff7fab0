import { expect, test } from './fixtures'
import { expireSession, logInByPhone, pushScreen, tap } from './pageHelpers'

test.beforeEach(({ service }) => service.logIn())

for (const [address, placeholder] of [
  ['/wishActivityEdit/9944', '编辑你的心愿~'],
  ['/question/description/戚风', '填写问题相关描述信息（选填）'],
  ['/dishEdit?contentId=8501', '说点关于美食的点滴'],
  ['/universityFaqEdit?contentId=8501', '写下你对本课程的疑惑'],
]) {
  test(`keeps the draft at ${address} when the user goes back, and after a restart`, async ({ page }) => {
    // The homework form opens a file dialog immediately, and closes if it is canceled. This listener keeps the dialog
    // open.
    page.on('filechooser', () => {})
    await page.goto(address)
    const text = page.getByPlaceholder(placeholder)
    await text.fill('写了很久')
    await page.goBack()
    await expect(text).toHaveCount(0)
    await pushScreen(page, address)
    await expect(text).toHaveValue('写了很久')
    await page.reload()
    await expect(text).toHaveValue('写了很久')
  })
}

const QUESTION = { address: '/universityFaqEdit?contentId=8501', placeholder: '写下你对本课程的疑惑' }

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
