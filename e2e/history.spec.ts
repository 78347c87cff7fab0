import { expect, test } from './fixtures'
import { recordRequestPaths, waitForNetworkIdle } from './pageHelpers'

test('opens the browsing history on the last selected tab, and deletes the selected entries', async ({
  page,
  service,
}) => {
  await service.logIn()
  const loads = recordRequestPaths(page, 'getbrowserecords')
  await page.goto('/history')
  await expect.poll(() => loads.length).toBeGreaterThan(0)
  await waitForNetworkIdle(page)
  expect(loads).toHaveLength(1)
  await page.getByRole('tab', { name: '课程' }).click()
  const course = page.getByText('导师：阿泽面包房')
  await expect(course).toBeVisible()
  await page.reload()
  await expect(course).toBeVisible()

  await page.getByRole('button', { name: '编辑' }).click()
  await page.getByText('删除历史').click()
  await expect(page.getByText('请选择要删除的内容')).toBeVisible()
  await course.click()
  await page.getByText('删除历史').click()
  await page.getByText('删除浏览历史').click()
  await expect(course).toBeHidden()
  await expect(page.getByText('导师：南瓜老师')).toBeVisible()
})
