import { http } from '@/core/http/http'
import { everywhere } from './everywhere'
import { LoadedRecord } from './LoadedRecord'
import { PageHelper } from './PageHelper'

const owner = { change: jest.fn() }
const get = jest.spyOn(http, 'get')
const asked = () => get.mock.calls.map(([path, params]) => [path, (params as { pageIndex?: number })?.pageIndex])

test('what has failed loads again as it was asked for, the rest stays', async () => {
  const page = { code: 0, msg: '', data: [{ key: 1 }, { key: 2 }] } as const
  const list = new PageHelper(owner, '/rows', (data: { key: number }[]) => ({ data }))
  const [lost, loaded] = ['/lost', '/loaded'].map((path) => new LoadedRecord<object>(owner, path))
  get.mockResolvedValue(page)
  await Promise.all([list.fetch(), loaded.fetch()])
  get.mockResolvedValue({ msg: '' })
  expect(await Promise.all([list.fetchNext(), lost.fetch()])).toEqual([false, false])

  get.mockClear()
  get.mockResolvedValue(page)
  everywhere.loadFailed()
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(asked().sort()).toEqual([
    ['/lost', undefined],
    ['/rows', 2],
  ])
  expect([list.get().get('hasFailed'), lost.hasFailed, lost.get().isEmpty()]).toEqual([undefined, false, false])
})
