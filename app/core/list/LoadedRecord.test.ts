import { mockServer } from '@/testing/mockServer'
import { LoadedRecord } from './LoadedRecord'
import { mountedLists } from './mountedLists'
import { toggleRow } from './rows'

jest.mock('@/core/util/message')

interface Dish {
  contentId: number
  likeNum: number
}

/** Creates a record whose requests stay pending until the test calls `answers[index]` with the response. */
function setUp() {
  const answers: ((dish?: Dish) => void)[] = []
  const newRecord = () => new LoadedRecord<Dish>({ change() {} }, () => new Promise((resolve) => answers.push(resolve)))
  const record = newRecord()
  return { record, newRecord, answers, likes: () => record.get().get('likeNum') }
}
const turn = () => new Promise((resolve) => setTimeout(resolve))

test('keeps a like that was made during a load, and loads the record again afterwards', async () => {
  const { record, newRecord, answers, likes } = setUp()
  const first = record.fetch()
  answers[0]({ contentId: 5, likeNum: 0 })
  expect(await first).toBe(true)
  const elsewhere = newRecord()
  elsewhere.fetch()
  answers[1]({ contentId: 5, likeNum: 0 })
  await turn()

  record.fetch()
  let accept = (_: object) => {}
  const send = () => new Promise((resolve) => (accept = resolve)) as never
  const liking = toggleRow(record, 5, { statePath: ['likeNum'], subject: { contentId: 5 }, send })
  answers[2]({ contentId: 5, likeNum: 0 })
  await turn()
  expect([likes(), elsewhere.get().get('likeNum')]).toEqual([1, 1])
  accept({ code: 0, msg: '', data: {} })
  await liking
  answers[3]({ contentId: 5, likeNum: 0 })
  await turn()
  answers[4]({ contentId: 5, likeNum: 1 })
  await turn()
  expect(likes()).toBe(1)
  expect(answers).toHaveLength(5)
})

test('keeps the record when a load fails, and resets hasFailed when the next load starts', async () => {
  const { record, answers, likes } = setUp()
  record.fetch()
  answers[0]({ contentId: 5, likeNum: 3 })
  await turn()
  const failing = record.fetch()
  answers[1]()
  expect(await failing).toBe(false)
  expect([record.hasFailed, likes()]).toEqual([true, 3])
  record.fetch()
  expect(record.hasFailed).toBe(false)
})

test('fails, instead of loading forever, if the response lacks a part of the record', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  mockServer({ '/activity/get': {} })
  const toTitle = ({ activity }: { activity: { title: string } }) => ({ title: activity.title })
  const record = new LoadedRecord({ change() {} }, '/activity/get', {}, toTitle)
  expect(await record.fetch()).toBe(false)
  expect(record.hasFailed).toBe(true)
})

test('removes a deleted record from lists in other records immediately, and from its own page at the next load', async () => {
  const { record, answers } = setUp()
  const recipe = new LoadedRecord<object>({ change() {} }, async () => ({
    contentId: 1,
    dish: { count: 12, data: [{ contentId: 5 }, { contentId: 6 }] },
  }))
  await recipe.fetch()
  record.fetch()
  const dish = { contentId: 5, likeNum: 3, steps: [{ contentId: 5 }] }
  answers[0](dish)
  await turn()

  mountedLists.removeRecord({ contentId: 5 })
  expect(recipe.get().toJS()).toEqual({ contentId: 1, dish: { count: 11, data: [{ contentId: 6 }] } })
  // The deleted record's own page stays unchanged while it closes, including nested rows with the same id.
  expect(record.get().toJS()).toEqual(dish)
  record.fetch()
  expect(record.get().isEmpty()).toBe(true)
  answers[1]()
  await turn()
  expect([record.hasFailed, record.get().isEmpty()]).toEqual([true, true])
})
