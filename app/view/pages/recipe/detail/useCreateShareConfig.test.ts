import { renderHook } from '@testing-library/react-native'
import { emptyRecipe } from '../recipe'
import type { RecipePageProps } from './RecipeScreen'
import { useCreateShareConfig } from './useCreateShareConfig'

test('offers editing and deleting to the author, and reporting to other users', () => {
  const recipeData = emptyRecipe.merge({ title: '戚风蛋糕', clientName: '小麦' })
  const configFor = (isAuthor: boolean) =>
    renderHook(() => useCreateShareConfig({ recipeData } as RecipePageProps, isAuthor)).result.current()
  expect(configFor(true).title).toBe('戚风蛋糕 By 小麦')
  expect(configFor(true).others.map(({ type }) => type)).toEqual(['clip', 'card', 'config', 'trash'])
  expect(configFor(false).others.map(({ type }) => type)).toEqual(['clip', 'report'])
})
