import { PageHelper } from '@/core/list/PageHelper'
import { toImmutable } from '@/core/util/immutable'
import { updateDisplayedTitle } from './updateDisplayedTitle'

test('updates the title of lessons and series in open lists, but not the title of homework', () => {
  const rows = new PageHelper({ change() {} }, '/feed', (page) => page)
  const others = [{ buyNum: 3 }, { courseTitle: '一月' }, { likeNum: 0 }]
  others.forEach((other, key) => {
    rows.setItem(toImmutable({ key, educationCourseId: 5, title: '塔派', ...other }))
  })
  updateDisplayedTitle('5', '塔派一家')
  expect(rows.get().get('data').toJS()).toMatchObject([{ title: '塔派一家' }, { title: '塔派一家' }, { title: '塔派' }])
})
