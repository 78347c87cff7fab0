import { expect, test } from './fixtures'
import { locateOnTopScreen } from './pageHelpers'

test('follows users from the list of followers, and unfollows them from the list of followed users', async ({
  page,
  service,
}) => {
  await service.logIn()
  await service.overrideResponse('/api/client/follow', { code: 1, msg: '关注太快了' })
  await page.goto('/remind/all')
  await page.getByText('新增粉丝').click()
  await expect(locateOnTopScreen(page, '圆圆妈妈')).toBeVisible()
  const follow = page.getByText('+ 关注')
  await expect(follow).toHaveCount(3)
  await follow.first().click()
  await expect(page.getByText('关注太快了')).toBeVisible()
  await expect(follow).toHaveCount(3)
  await service.overrideResponse('/api/client/follow', {})
  const followAnswer = page.waitForResponse('**/client/follow?*')
  await follow.first().click()
  await expect(follow).toHaveCount(2)
  await followAnswer

  await page.getByRole('tab', { name: '关注' }).last().click()
  const followed = page.getByText('已关注').filter({ visible: true })
  await expect(followed).toHaveCount(4)
  // Wait before the next tap: the app would ignore it as the second tap of a double tap.
  await page.waitForTimeout(300)
  const unfollowAnswer = page.waitForResponse('**/client/unfollow*')
  await followed.first().click()
  await expect(followed).toHaveCount(3)
  await unfollowAnswer
  await page.getByRole('tab', { name: '粉丝' }).last().click()
  await expect(follow.filter({ visible: true })).toHaveCount(3)
})
