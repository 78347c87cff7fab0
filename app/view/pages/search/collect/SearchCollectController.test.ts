import { waitFor } from '@testing-library/react-native'
import { addModels } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { SearchCollectController } from './SearchCollectController'

test('a recipe disappears from the results when the user comes back after removing it from the favorites', async () => {
  let data = [{ contentId: 5, type: 2 }]
  mockServer({ '/client/searchCollectRecipe': () => ({ list: { recipe: { count: data.length, data } } }) })
  const screen = Object.assign(new SearchCollectController(), { __url: '/searchCollect', __update: jest.fn() })
  addModels(screen)
  screen.onKeywordChange('戚风')
  await screen.collectSearchModel.fetch()
  const getCount = () => screen.render().content?.get('data').size
  expect(getCount()).toBe(1)
  data = []
  screen.onResume()
  await waitFor(() => expect(getCount()).toBe(0))
})
