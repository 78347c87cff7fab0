import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { pushScreen } from './pageHelpers'

/** The step-by-step mode of a recipe with six steps. The second step has no picture. */
const RECIPE_STEPS_PATH = '/recipe/1002/step'

/** Swipes to the next step. The swipe covers only a third of the page's width, which has to be enough. */
async function swipeToNextStep(page: Page) {
  await page.mouse.move(300, 500)
  await page.mouse.down()
  await page.mouse.move(160, 500, { steps: 5 })
  await page.mouse.up()
}

test('leads through a recipe step by step, and offers to post a dish after the last step', async ({
  page,
  service,
}) => {
  await service.logIn()
  // The form opens a file dialog immediately, and closes if it is canceled. This listener keeps the dialog open.
  page.on('filechooser', () => {})
  await page.goto(`${RECIPE_STEPS_PATH}?stepNum=3`)
  await expect(page.getByText('4/6')).toBeVisible()
  await expect(page.getByText('对这里有疑问')).toBeVisible()
  for (const place of ['5/6', '6/6']) {
    await swipeToNextStep(page)
    await expect(page.getByText(place)).toBeVisible()
  }
  await page.getByText('上传作品').click()
  await expect(page).toHaveURL(/\/dish\/edit\?parentContentId=1002&/)
  await page.goBack()
  await expect(page.getByText('6/6')).toBeVisible()
})

test('shares the number of servings between a recipe and its steps, and resets it on the next visit', async ({
  page,
}) => {
  await page.goto('/')
  await expect(page.getByText('本周食单')).toBeVisible()
  await pushScreen(page, '/recipe/1002')
  const servings = page.getByLabel('份量', { exact: true })
  await expect(servings).toHaveValue('1')
  await servings.fill('12')
  // Open the steps before the recipe has requested the new amounts, which happens a moment later.
  await page.getByText('进入跟做模式').click()
  await page.getByText('食材', { exact: true }).click()
  await expect(servings.last()).toHaveValue('12')
  await servings.last().fill('3')
  await page.waitForResponse(/quantity=3/)
  await page.getByLabel('关闭').click()
  await page.getByRole('button', { name: '返回' }).click()
  await expect(servings).toHaveValue('3')

  await page.goBack()
  await pushScreen(page, '/recipe/1002')
  await expect(servings.last()).toHaveValue('1')
})

test('keeps the servings and amounts consistent when the server fails to convert them', async ({ page, service }) => {
  await page.goto(RECIPE_STEPS_PATH)
  await page.getByText('食材', { exact: true }).click()
  const servings = page.getByLabel('份量', { exact: true })
  await expect(servings).toHaveValue('1')
  await page.getByLabel('增加份量').click()
  await page.getByLabel('增加份量').click()
  await expect(page.getByText('72g')).toBeVisible()
  await expect(servings).toHaveValue('3')

  await service.overrideResponse('/api/recipe/get', { code: 1, msg: '烤箱太忙了' })
  await servings.fill('12')
  await expect(page.getByText('烤箱太忙了')).toBeVisible()
  await expect(servings).toHaveValue('3')

  await page.goBack()
  await expect(servings).toBeHidden()
  await expect(page.getByText('1/6')).toBeVisible()
})

test('enlarges the view of a picture to its zoomed size on a double tap', async ({ page }) => {
  await page.goto(RECIPE_STEPS_PATH)
  await page.getByLabel('查看大图').first().click()
  const picture = page.locator('img[src*="sign="][style*="contain"]').first()
  await expect(picture).toBeInViewport()
  // Phones decode a picture at the size of its view. It would be blurry if only a transform enlarged it.
  for (const width of [3 * 390, 390]) {
    // Retry, because the viewer may not handle taps yet when its picture appears.
    await expect(async () => {
      await page.mouse.dblclick(195, 420)
      const getWidth = () => picture.evaluate((element: HTMLElement) => element.offsetWidth)
      await expect.poll(getWidth, { timeout: 5000 }).toBe(width)
    }).toPass()
    expect((await picture.boundingBox())?.width).toBeCloseTo(width, 0)
  }
})
