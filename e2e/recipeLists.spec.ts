import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { pushScreen } from './pageHelpers'

test.beforeEach(({ service }) => service.logIn())

async function manage(page: Page, choice: string) {
  await page.getByText('管理', { exact: true }).click()
  await page.getByText(choice).click()
}

test('creates, fills, renames, empties and deletes a recipe list', async ({ page }) => {
  await page.goto('/recipe/1003')
  await page.getByText('收藏', { exact: true }).click()
  await page.getByText('+新建食单').click()
  await page.getByPlaceholder('食单名称').fill('周末点心')
  const creation = page.waitForResponse('**/collection/addMenu*')
  await page.getByText('保存').click()
  const { data: id } = await (await creation).json()
  await page.getByText('完成').click()
  await expect(page.getByText('已收藏')).toBeVisible()

  await pushScreen(page, `/collection/${id}/recipe`)
  await expect(page.getByText('暂无内容')).toBeHidden()
  await manage(page, '编辑食单')
  await page.getByPlaceholder('食单名称').fill('雨天点心')
  await page.getByPlaceholder('介绍一下这个食单吧').fill('配热茶\n和一本书')
  await page.getByText('完成').click()
  await expect(page.getByText('修改成功')).toBeVisible()
  await pushScreen(page, `/collection/${id}`)
  await expect(page.getByText('雨天点心')).toBeVisible()
  await expect(page.frameLocator('iframe').getByText('和一本书')).toBeVisible()
  await page.getByRole('button', { name: '返回' }).click()

  await manage(page, '管理食单')
  const remove = page.getByRole('button', { name: '取消收藏' })
  await remove.click()
  await expect(page.getByText('请选择要取消收藏的食谱')).toBeVisible()
  await page.getByText('全选').click()
  await remove.click()
  await expect(page.getByText('暂无内容')).toBeVisible()
  await page.getByText('完成').click()
  await manage(page, '编辑食单')
  await page.getByText('删除食单').click()
  await page.getByText('确定').click()
  await expect(page.getByText('删除成功')).toBeVisible()
  await expect(page).toHaveURL('/recipe/1003')
  await expect(page.getByText('收藏', { exact: true })).toBeVisible()
})

test('adds a recipe list to the activity, and shows it there', async ({ page, service }) => {
  await page.goto('/activity/recipe/collection')
  await service.overrideResponse('/api/activity/canJoin', { code: 10003, msg: '活动还没有开始' })
  await page.getByText('参与活动').click()
  await expect(page.getByText('活动还没有开始')).toBeVisible()
  await expect(page).toHaveURL('/activity/recipe/collection')
  await service.overrideResponse('/api/activity/canJoin', {})
  await page.getByText('参与活动').click()
  await expect(page).toHaveURL('/collect/11?activityId=9901')

  await page.getByText('想做的蛋糕').click()
  await page.getByText('选择该食单').click()
  await expect(page.getByText('参与成功')).toBeVisible()
  await expect(page).toHaveURL('/activity/recipe/collection')
  await page.getByText('最新').click()
  await expect(page.getByText('想做的蛋糕')).toBeVisible()
})
