import { mockServer, Rejection } from '@/testing/mockServer'
import { SelectableList } from './SelectableList'

const serve = (...keys: number[]) => mockServer({ '/history': keys.map((key) => ({ key })) })
const newList = () => new SelectableList({ change() {} }, '/history', (data: { key: number }[]) => ({ data }))
const ticked = (list: ReturnType<typeof newList>) => list.selected.map((row) => row.get('key')).toJS()

test('"select all" also selects rows that are loaded later, until the user deselects a row', async () => {
  const list = newList()
  serve(1, 2)
  await list.fetch()
  list.changeEditState()
  list.selectAll()
  serve(3)
  await list.fetchNext()
  expect(ticked(list)).toEqual([1, 2, 3])

  list.select(2)
  serve(4)
  await list.fetchNext()
  expect(list.isAllSelected).toBe(false)
  expect(ticked(list)).toEqual([1, 3])
  expect(list.getItem(4).toJS()).toEqual({ key: 4, isEdited: true, isSelected: false })
})

test('keeps the selection after a reload', async () => {
  const list = newList()
  serve(1, 2)
  await list.fetch()
  list.changeEditState()
  list.select(2)
  serve(3, 2)
  await list.fetch()
  expect(ticked(list)).toEqual([2])
})

test('clears the selection when edit mode ends, also in an empty list', async () => {
  const list = newList()
  list.changeEditState()
  list.selectAll()
  list.changeEditState()
  serve(1)
  await list.fetch()
  list.changeEditState()
  expect(ticked(list)).toEqual([])
})

test('still offers to load again if the user enters edit mode after a failed load', async () => {
  const list = newList()
  mockServer({ '/history': new Rejection() })
  await list.fetch()
  list.changeEditState()
  expect(list.get().get('hasFailed')).toBe(true)
})
