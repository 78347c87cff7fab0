import { http } from '@/core/http/http'
import { EditableList } from './EditableList'

const get = jest.spyOn(http, 'get')
const serve = (...keys: number[]) =>
  get.mockResolvedValueOnce({ code: 0, msg: '', data: keys.map((key) => ({ key })) } as never)
const newList = () => new EditableList({ change() {} }, '/history', (data: { key: number }[]) => ({ data }))
const ticked = (list: ReturnType<typeof newList>) => list.selected.map((row) => row.get('key')).toJS()

test('who ticks everything ticks what is still to come, until one row is left out', async () => {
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

test('what is loaded again stays ticked', async () => {
  const list = newList()
  serve(1, 2)
  await list.fetch()
  list.changeEditState()
  list.select(2)
  serve(3, 2)
  await list.fetch()
  expect(ticked(list)).toEqual([2])
})

test('nothing is ticked when the edit mode begins again, also in an empty list', async () => {
  const list = newList()
  list.changeEditState()
  list.selectAll()
  list.changeEditState()
  serve(1)
  await list.fetch()
  list.changeEditState()
  expect(ticked(list)).toEqual([])
})
