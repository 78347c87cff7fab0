import { toContentItem } from './contentItem'

test('fills empty fields with data from other fields of the row', () => {
  const row = { contentId: 7, type: 2, title: 'A', coverTitle: '', image: ['u1', 'u2'], link: '/old' }
  expect(toContentItem(row, '7type2')).toEqual({
    contentId: 7,
    type: 2,
    key: '7type2',
    link: '/recipe/7',
    title: 'A',
    coverTitle: 'A',
    prefixTitle: '',
    coverImage: 'u1',
    image: [
      { key: 0, data: 'u1' },
      { key: 1, data: 'u2' },
    ],
  })
  expect(toContentItem({ ...row, coverTitle: 'B', coverImage: 'c' })).toMatchObject({
    key: 7,
    coverTitle: 'B',
    coverImage: 'c',
  })
  expect(toContentItem({ contentId: 8, type: 4 })).toMatchObject({ link: '/dish/8', image: [] })
})
