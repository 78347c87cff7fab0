import { expect, test } from './app'
import { tap } from './page'

test.beforeEach(({ service }) => service.logIn())

for (const [name, address, placeholder] of [
  ['心愿', '/wishActivityEdit/9944', '编辑你的心愿~'],
  ['问题', '/question/description/戚风', '填写问题相关描述信息（选填）'],
  ['作业', '/dishEdit?contentId=8501', '说点关于美食的点滴'],
  ['问题', '/universityFaqEdit?contentId=8501', '写下你对本课程的疑惑'],
]) {
  test(`one step back doesn’t lose what was written at ${address}`, async ({ page }) => {
    // Without a listener the browser gives up the picker that homework opens with, and the page leaves.
    page.on('filechooser', () => {})
    await page.goto(address)
    const text = page.getByPlaceholder(placeholder)
    await text.fill('写了很久')
    await page.goBack()
    await expect(page.getByText(`${name}还没有发布，确定离开吗？`)).toBeVisible()
    await tap(page, '取消')
    await expect(text).toHaveValue('写了很久')
    await page.goBack()
    await page.getByText('确定', { exact: true }).click()
    await expect(text).toHaveCount(0)
  })
}
