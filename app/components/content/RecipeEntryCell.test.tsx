import { fireEvent, render, screen } from '@testing-library/react-native'
import { page } from '@/core/page/page'
import { toImmutable } from '@/core/util/immutable'
import { type RecipeEntry, RecipeEntryCell } from './RecipeEntryCell'

const go = jest.spyOn(page, 'go').mockResolvedValue(true)

const entry: RecipeEntry = { key: 7, contentId: 5, link: '/recipe/5', coverTitle: '戚风', coverSummary: '不塌' }
const show = (changes: Partial<RecipeEntry>, props = {}) =>
  render(<RecipeEntryCell data={toImmutable({ ...entry, ...changes })} {...props} />)

test.each<[Partial<RecipeEntry>, string]>([
  [{ material: [{ name: '鸡蛋' }, { name: '面粉' }] }, '鸡蛋、面粉'],
  [{}, '不塌'],
  [{ collectNum: 12, dishNum: 3 }, '12人收藏   3人做过'],
  [{ collectNum: 0, dishNum: 3 }, '  3人做过'],
])('an entry with %j shows "%s"', (changes, text) => {
  show(changes)
  expect(screen.getByText(text, { normalizer: (line) => line })).toBeTruthy()
})

test('a recipe with an empty list of ingredients does not show its summary instead', () => {
  show({ material: [] })
  expect(screen.queryByText('不塌')).toBeNull()
})

test('pressing a recipe opens it, calls choose if that is set, or selects it in edit mode', () => {
  const [choose, select] = [jest.fn(), jest.fn()]
  const tap = (changes: Partial<RecipeEntry>, props: object) => {
    show(changes, props)
    fireEvent.press(screen.getByText('戚风'))
    screen.unmount()
  }
  tap({}, { select })
  tap({}, { select, choose })
  tap({ isEdited: true }, { select, choose })
  expect(go.mock.calls).toEqual([['/recipe/5']])
  expect(choose.mock.calls[0][0].get('contentId')).toBe(5)
  expect(select.mock.calls).toEqual([[7]])
})
