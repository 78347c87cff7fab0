import { render, screen } from '@testing-library/react-native'
import type { ContentItem } from '@/components/content/contentItem'
import { PageHelper } from '@/core/list/PageHelper'
import { toImmutable } from '@/core/util/immutable'
import type { DatedDish } from './clientTypes'
import { UserContentTabs } from './UserContentTabs'

test('counts the entries of a user before their list is loaded, and again when the last one is deleted', () => {
  const notLoaded = new PageHelper<DatedDish>({ change() {} }, '/client/getDish', (page) => page).get()
  const emptied = new PageHelper<ContentItem>({ change() {} }, '/client/getRecipe', (page) => page).get()
  render(
    <UserContentTabs
      header={null}
      count={toImmutable({ recipeNum: 1, dishNum: 3, questionAndAnswerNum: 0 })}
      selectedIndex={0}
      recipes={emptied.set('hasMore', false)}
      dishes={notLoaded}
      fetch={async () => {}}
    />,
  )
  expect(screen.getByText('食谱·0')).toBeOnTheScreen()
  expect(screen.getByText('作品·3')).toBeOnTheScreen()
})
