import { render, screen } from '@testing-library/react-native'
import type { ContentItem } from '@/components/content/contentItem'
import { PageHelper } from '@/core/list/PageHelper'
import { toImmutable } from '@/core/util/immutable'
import type { DatedDish } from './clientTypes'
import { UserContentTabs } from './UserContentTabs'

test('counts the entries of a user before their list is loaded, and again when the last one is deleted', () => {
  const recipes = new PageHelper<ContentItem>({ change() {} }, '/client/getRecipe', (page) => page)
  const dishes = new PageHelper<DatedDish>({ change() {} }, '/client/getDish', (page) => page)
  const createTabs = () => (
    <UserContentTabs
      header={null}
      count={toImmutable({ recipeNum: 1, dishNum: 3, questionAndAnswerNum: 0 })}
      selectedIndex={0}
      recipes={recipes.get()}
      dishes={dishes.get()}
      fetch={async () => {}}
    />
  )
  render(createTabs())
  expect(screen.getByText('食谱·1')).toBeOnTheScreen()
  recipes.setItem(toImmutable({ key: 'recipe5', contentId: 5, title: '吐司', link: '/recipe/5' } as ContentItem))
  screen.rerender(createTabs())
  recipes.removeAll(() => true)
  screen.rerender(createTabs())
  expect(screen.getByText('食谱·0')).toBeOnTheScreen()
  expect(screen.getByText('作品·3')).toBeOnTheScreen()
})
