import { render, screen } from '@testing-library/react-native'
import type { ContentItem } from '@/components/content/contentItem'
import { PageHelper } from '@/core/list/PageHelper'
import { toImmutable } from '@/core/util/immutable'
import type { DatedDish } from './clientTypes'
import { UserContentTabs } from './UserContentTabs'

test.each([
  ['before the recipes are loaded', true, '食谱·1'],
  ['when the user has deleted the last recipe', false, '食谱·0'],
])('shows the numbers of recipes and dishes %s', (_case, hasMore, recipeTab) => {
  const recipes = new PageHelper<ContentItem>({ change() {} }, '/client/getRecipe', (page) => page).get()
  const dishes = new PageHelper<DatedDish>({ change() {} }, '/client/getDish', (page) => page).get()
  const monthCount = 1
  render(
    <UserContentTabs
      header={null}
      count={toImmutable({ recipeNum: 1, dishNum: 3, questionAndAnswerNum: 0 })}
      selectedIndex={0}
      recipes={recipes.set('hasMore', hasMore)}
      dishes={dishes.set('hasMore', false).set('count', monthCount)}
      fetch={async () => {}}
    />,
  )
  expect(screen.getByText(recipeTab)).toBeOnTheScreen()
  expect(screen.getByText('作品·3')).toBeOnTheScreen()
})
