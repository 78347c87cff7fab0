import type { Page } from '@playwright/test'
import { expect, test } from './app'
import { openAbove } from './page'

/** The second of this recipe's six steps has no picture. */
const STEPS = '/recipe/1002/step'

/** Over less than half of the page, and at once again if so wished. */
async function swipe(page: Page) {
  await page.mouse.move(300, 500)
  await page.mouse.down()
  await page.mouse.move(160, 500, { steps: 5 })
  await page.mouse.up()
}

test('a recipe is followed step by step, and its dish shown in the end', async ({ page, service }) => {
  await service.logIn()
  // The form asks for pictures at once, and closes when none are chosen.
  page.on('filechooser', () => {})
  await page.goto(`${STEPS}?stepNum=3`)
  await expect(page.getByText('4/6')).toBeVisible()
  await expect(page.getByText('对这里有疑问')).toBeVisible()
  for (const place of ['5/6', '6/6']) {
    await swipe(page)
    await expect(page.getByText(place)).toBeVisible()
  }
  await page.getByText('上传作品').click()
  await expect(page).toHaveURL(/\/dish\/edit\?parentContentId=1002&/)
  await page.goBack()
  await expect(page.getByText('6/6')).toBeVisible()
})

test('servings chosen on the page count in the steps and back again, but not for the next visit', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByText('本周食单')).toBeVisible()
  await openAbove(page, '/recipe/1002')
  const servings = page.getByLabel('份量', { exact: true })
  await expect(servings).toHaveValue('1')
  await servings.fill('12')
  // The page asks for the amounts a moment later.
  await page.getByText('进入跟做模式').click()
  await page.getByText('食材', { exact: true }).click()
  await expect(servings.last()).toHaveValue('12')
  await servings.last().fill('3')
  await page.waitForResponse(/quantity=3/)
  await page.getByLabel('关闭').click()
  await page.getByRole('button', { name: '返回' }).click()
  await expect(servings).toHaveValue('3')

  await page.goBack()
  await openAbove(page, '/recipe/1002')
  await expect(servings.last()).toHaveValue('1')
})

test('the ingredients fit the servings on screen, also when the service refuses to count', async ({
  page,
  service,
}) => {
  await page.goto(STEPS)
  await page.getByText('食材', { exact: true }).click()
  const servings = page.getByLabel('份量', { exact: true })
  await expect(servings).toHaveValue('1')
  await page.getByLabel('增加份量').click()
  await page.getByLabel('增加份量').click()
  await expect(page.getByText('72g')).toBeVisible()
  await expect(servings).toHaveValue('3')

  await service.trouble('/api/recipe/get', { code: 1, msg: '烤箱太忙了' })
  await servings.fill('12')
  await expect(page.getByText('烤箱太忙了')).toBeVisible()
  await expect(servings).toHaveValue('3')

  await page.goBack()
  await expect(servings).toBeHidden()
  await expect(page.getByText('1/6')).toBeVisible()
})

test('a picture that is zoomed by a double tap gets a view as large as it is drawn', async ({ page }) => {
  await page.goto(STEPS)
  await page.getByLabel('查看大图').first().click()
  const picture = page.locator('img[src*="sign="][style*="contain"]').first()
  await expect(picture).toBeInViewport()
  // A phone keeps as many pixels as the view has.
  for (const width of [3 * 390, 390]) {
    // The viewer may not listen yet when its picture is there.
    await expect(async () => {
      await page.mouse.dblclick(195, 420)
      const getWidth = () => picture.evaluate((element: HTMLElement) => element.offsetWidth)
      await expect.poll(getWidth, { timeout: 5000 }).toBe(width)
    }).toPass()
    expect((await picture.boundingBox())?.width).toBeCloseTo(width, 0)
  }
})
