import { is } from 'immutable'
import { isEqualToData, toImmutable } from './immutable'

const records = [
  { key: 1, title: '戚风' },
  { key: 1, title: null },
  { key: 1, title: undefined },
  { key: 1, likeNum: null },
  { key: 1, title: '戚风', likeNum: 3 },
  { key: 1, images: [{ url: 'a' }, null] },
  { key: 1, images: [{ url: 'b' }, null] },
  { key: 1, images: [{ url: 'a' }] },
  { key: 1, images: { 0: { url: 'a' } } },
  { key: 1, images: null },
]

test('compares a record with server data as if the data were converted first', () => {
  for (const held of records) {
    const equal = records.filter((data) => isEqualToData(toImmutable(held), data))
    expect(equal).toEqual(records.filter((data) => is(toImmutable(held), toImmutable(data))))
    expect(equal).toContain(held)
  }
})
