import { rootNavigator } from '@/core/navigation/rootNavigator'
import { page } from '@/core/page/page'
import { SeriesFormController } from './SeriesFormController'

jest.mock('@/core/util/message')

test('a form that was saved while another page covered it closes as soon as the user returns to it', async () => {
  const isFocused = jest.spyOn(rootNavigator, 'isFocused').mockReturnValue(false)
  const dispatch = jest.spyOn(rootNavigator, 'dispatch').mockImplementation()
  const form = Object.assign(new SeriesFormController(), { liveCreateSeriesModel: { mod: async () => true } })
  await form.mod()
  await page.back()
  isFocused.mockReturnValue(true)
  ;(form as { onResume?(): void }).onResume?.()
  expect(dispatch).toHaveBeenCalledTimes(2)
})
